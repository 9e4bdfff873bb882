import type { Row } from './campaignTypes.ts';

export const recipes: Row = {
  widget: 'RECIPES',
  title: 'Receitas da semana | Recetas de la semana',
  campaigns: [
    {
      title: 'Macarrão à bolonhesa | Pasta a la boloñesa',
      picture: ['peach', 'spaghetti', 'tomato', 'garlic', 'herb', 'cheese-wedge'],
      ingredients: [
        '!1 Espaguete Nonna Pirula 500 g | Espagueti Nonna Pirula 500 g',
        '!1 Carne Moída Patinho Brasálio 500 g | Carne Molida Sirloin Brasálio 500 g',
        '!2 Molho Tomate Nonna Pirula 340 g | Salsa Pasta Nonna Pirula 340 g',
        '1 Cebola Nacional 500 g | Cebolla Blanca 500 g',
        '1 Alho 100 g | Ajo 100 g',
        '1 Queijo Ralado Parmesão Campinhal 50 g | Queso Rallado Reggiano Campinhal 50 g',
      ],
      fields: {
        TOTAL_TIME: '35',
        SERVINGS: '4',
        HOW_TO_MAKE: [
          '<p>1. Refogue a cebola e o alho picados em um fio de azeite até dourar.</p> | <p>1. Sofríe la cebolla y el ajo picados en un poco de aceite hasta dorar.</p>',
          '<p>2. Junte a carne e mexa em fogo alto até perder a cor rosada.</p> | <p>2. Agrega la carne y mueve a fuego alto hasta que pierda el color rosado.</p>',
          '<p>3. Acrescente o molho, abaixe o fogo e deixe apurar por 15 minutos.</p> | <p>3. Añade la salsa, baja el fuego y deja sazonar 15 minutos.</p>',
          '<p>4. Cozinhe a massa al dente, escorra e misture ao molho.</p> | <p>4. Cuece la pasta al dente, escúrrela y mézclala con la salsa.</p>',
          '<p>5. Finalize com o queijo ralado e sirva na hora.</p> | <p>5. Termina con el queso rallado y sirve de inmediato.</p>',
        ],
      },
    },
    {
      title: 'Panquecas de domingo | Hot cakes de domingo',
      picture: ['lemon', 'pancakes', 'honey-pot', 'strawberry', 'butter', 'egg'],
      ingredients: [
        '!1 Panqueca Celeirão 350 g | Hot Cakes Celeirão 350 g',
        '!1 Leite Integral Orvália 1 L | Leche Entera Orvália 1 L',
        '!1 Ovos Brancos Galinheira 10 un | Huevo Blanco Galinheira 10 pz',
        '1 Mel Silvestre Solzito 280 g | Miel Multiflora Solzito 280 g',
        '1 Morango Selecionado 250 g | Fresa Selecta 250 g',
      ],
      fields: {
        TOTAL_TIME: '20',
        SERVINGS: '3',
        HOW_TO_MAKE: [
          '<p>1. Bata a mistura com o leite e um ovo até a massa ficar lisa.</p> | <p>1. Bate la mezcla con la leche y un huevo hasta que quede lisa.</p>',
          '<p>2. Aqueça a frigideira untada e despeje uma concha de massa.</p> | <p>2. Calienta el sartén engrasado y vierte un cucharón de mezcla.</p>',
          '<p>3. Vire quando surgirem bolhas e doure o outro lado.</p> | <p>3. Voltea cuando salgan burbujas y dora el otro lado.</p>',
          '<p>4. Sirva com mel e morangos fatiados.</p> | <p>4. Sirve con miel y fresas rebanadas.</p>',
        ],
      },
    },
    {
      title: 'Guacamole com nachos | Guacamole con totopos',
      picture: ['grass', 'avocado', 'taco', 'lime', 'hot-pepper', 'onion'],
      ingredients: [
        '!1 Abacate Hass 3 un | Aguacate Hass 3 pz',
        '!1 Limão Tahiti 500 g | Limón Persa 500 g',
        '1 Tomate Italiano 500 g | Jitomate Saladet 500 g',
        '1 Cebola Roxa 500 g | Cebolla Morada 500 g',
        '1 Coentro 1 un | Cilantro 1 pz',
        '2 Nachos com Sal Estalitos 120 g | Totopos con Sal Estalitos 120 g',
      ],
      fields: {
        TOTAL_TIME: '15',
        SERVINGS: '4',
        HOW_TO_MAKE: [
          '<p>1. Amasse os abacates com o suco de dois limões e sal.</p> | <p>1. Machaca los aguacates con el jugo de dos limones y sal.</p>',
          '<p>2. Pique tomate, cebola e coentro bem miúdos e misture.</p> | <p>2. Pica finos el jitomate, la cebolla y el cilantro, y mezcla.</p>',
          '<p>3. Prove, ajuste o limão e sirva com os nachos.</p> | <p>3. Prueba, ajusta el limón y sirve con los totopos.</p>',
        ],
      },
    },
  ],
};
