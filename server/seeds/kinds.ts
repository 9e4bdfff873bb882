/** A flavour, scent or variety: its two names, the colour of its label and the emoji on it. */
export interface Kind {
  pt: string;
  es: string;
  colour?: string;
  emoji?: string;
}

const shared = `
  Abacaxi | Piña | #f7c52f | pineapple
  Aloe Vera | Aloe Vera | #7cc36a | potted-plant
  Alho | Ajo | #d9c9a3 | garlic
  Amora | Moras | #8a3f7a | blackberry
  Amêndoas | Almendras | #c28a55 | almonds
  Amendoim | Cacahuate | #d9a05b | peanuts
  Atum | Atún | #3f7fc4 | fish
  Avelã | Avellana | #8a5a35 | hazelnuts
  Azeitona | Aceituna | #8a9a3b | olive
  Banana | Plátano | #f6cf45 | banana
  Baunilha | Vainilla | #eed28a | blossom
  Camomila | Manzanilla | #f2cf63 | blossom
  Caramelo | Caramelo | #c8843a | candy
  Carne | Res | #b5453c | cut-of-meat
  Cebola | Cebolla | #7aa85a | onion
  Cenoura | Zanahoria | #f58a2c | carrot
  Chocolate | Chocolate | #6a4230 | chocolate-bar
  Churrasco | Barbacoa | #a8432b | meat-on-bone
  Coco | Coco | #b9a58f | coconut
  Eucalipto | Eucalipto | #4fae9a | herb
  Floral | Floral | #f08fb4 | cherry-blossom
  Framboesa | Frambuesa | #d8406f | raspberry
  Frango | Pollo | #e0a040 | poultry-leg
  Goiaba | Guayaba | #ef7f8d | guava
  Hortelã | Menta | #58b88a | mint
  Laranja | Naranja | #ff922b | tangerine
  Lavanda | Lavanda | #9a86dd | hyacinth
  Limão | Limón | #9ccb3f | lime
  Maçã | Manzana | #d9483b | red-apple
  Manga | Mango | #ffab2e | mango
  Manjericão | Albahaca | #4f9a52 | basil
  Maracujá | Maracuyá | #e9b429 | passion-fruit
  Mel | Miel | #eda52a | honey-pot
  Melancia | Sandía | #e8505b | watermelon
  Mirtilo | Mora Azul | #5a6fc8 | blueberries
  Morango | Fresa | #ee5471 | strawberry
  Original | Original
  Pera | Pera | #b4c94a | pear
  Pêssego | Durazno | #ffa46b | peach
  Picante | Picante | #d83a2b | hot-pepper
  Pimenta | Chile | #d83a2b | hot-pepper
  Queijo | Queso | #f5b93a | cheese-wedge
  com Sal | con Sal | #5b8fc9 | salt
  Salmão | Salmón | #f28c72 | salmon
  Tangerina | Mandarina | #ff9a3a | tangerine
  Tomate | Jitomate | #dd4a3a | vine-tomato
  Tradicional | Tradicional
  Uva | Uva | #7f55b5 | grapes
  Zero Açúcar | Sin Azúcar | #2f3a4c
`;

function parse(text: string): Kind {
  const [pt = '', es = pt, colour, emoji] = text.split('|').map((part) => part.trim());
  return { pt, es, colour, emoji };
}

const kinds = new Map(
  shared
    .trim()
    .split('\n')
    .map((row) => parse(row))
    .map((kind) => [kind.pt, kind]),
);

/** One of the shared kinds by its Portuguese name, or one that a table writes out. */
export function kindOf(text: string): Kind {
  return kinds.get(text) ?? parse(text);
}
