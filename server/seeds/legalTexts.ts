import type { CountryCode } from '../world/shop.ts';

type Texts = Record<CountryCode, string>;

export const termsOfService: Texts = {
  BR: `<p>Estes termos valem para todas as compras feitas no app Tovu, operado pela Wemu. Ao criar uma conta, você concorda com eles.</p>
<h2>1. Sua conta</h2>
<p>A conta é pessoal e ligada ao seu número de telefone. Bebidas alcoólicas são vendidas e entregues somente a maiores de 18 anos.</p>
<h2>2. Preços e estoque</h2>
<p>Vale o preço mostrado na confirmação do pedido. Se um item acabar durante a separação, você não paga por ele.</p>
<h2>3. Entrega</h2>
<p>Os prazos são estimativas e podem mudar com o trânsito e o clima. A taxa de entrega aparece no carrinho antes do pagamento.</p>
<h2>4. Trocas e reembolsos</h2>
<p>Algo chegou errado ou danificado? Avise em até 7 dias, pela avaliação do pedido ou pelo atendimento, e devolvemos o valor.</p>
<h2>5. Fale com a gente</h2>
<p>Escreva para <a href="mailto:ajuda@tovu.example">ajuda@tovu.example</a>.</p>`,
  MX: `<p>Estos términos aplican a todas las compras hechas en la app Tovu, operada por Wemu. Al crear una cuenta, los aceptas.</p>
<h2>1. Tu cuenta</h2>
<p>La cuenta es personal y está ligada a tu número de teléfono. Las bebidas alcohólicas solo se venden y entregan a mayores de 18 años.</p>
<h2>2. Precios y existencias</h2>
<p>Aplica el precio que ves al confirmar el pedido. Si un producto se agota mientras lo preparamos, no lo pagas.</p>
<h2>3. Entrega</h2>
<p>Los tiempos son estimados y pueden cambiar por el tráfico o el clima. El costo de envío aparece en el carrito antes de pagar.</p>
<h2>4. Cambios y reembolsos</h2>
<p>¿Algo llegó mal o dañado? Avísanos dentro de 7 días, al calificar el pedido o por el chat, y te devolvemos el importe.</p>
<h2>5. Contacto</h2>
<p>Escríbenos a <a href="mailto:ayuda@tovu.example">ayuda@tovu.example</a>.</p>`,
};

export const privacyPolicy: Texts = {
  BR: `<p>A Wemu trata seus dados pessoais conforme a Lei Geral de Proteção de Dados. Veja o que guardamos e por quê.</p>
<h2>O que coletamos</h2>
<ul><li>Nome, telefone, e-mail e data de nascimento</li><li>Endereços de entrega e, se você permitir, sua localização</li><li>Seus pedidos e como você usa o app</li></ul>
<h2>Para que usamos</h2>
<p>Para entregar suas compras, emitir a nota fiscal, prevenir fraudes e sugerir produtos. Não vendemos seus dados.</p>
<h2>Seu cartão</h2>
<p>Os dados do cartão são criptografados no seu celular. Guardamos apenas a bandeira e os quatro últimos dígitos.</p>
<h2>Seus direitos</h2>
<p>Você pode corrigir seus dados ou excluir a conta no seu perfil. Para outros pedidos, escreva para <a href="mailto:privacidade@tovu.example">privacidade@tovu.example</a>.</p>`,
  MX: `<p>Wemu trata tus datos personales conforme a la ley de protección de datos. Esto es lo que guardamos y por qué.</p>
<h2>Qué recopilamos</h2>
<ul><li>Nombre, teléfono, correo y fecha de nacimiento</li><li>Direcciones de entrega y, si lo permites, tu ubicación</li><li>Tus pedidos y cómo usas la app</li></ul>
<h2>Para qué los usamos</h2>
<p>Para entregar tus compras, emitir facturas, prevenir fraudes y sugerirte productos. No vendemos tus datos.</p>
<h2>Tu tarjeta</h2>
<p>Los datos de la tarjeta se cifran en tu celular. Solo guardamos la marca y los últimos cuatro dígitos.</p>
<h2>Tus derechos</h2>
<p>Puedes corregir tus datos o eliminar la cuenta en tu perfil. Para otras solicitudes, escribe a <a href="mailto:privacidad@tovu.example">privacidad@tovu.example</a>.</p>`,
};

export const referralProgram: Texts = {
  BR: `<p>Indique o Tovu e <mark>vocês dois ganham</mark>.</p>
<ol><li>Envie seu código para quem ainda não pediu com a gente.</li><li>Seu amigo ganha <mark>até R$ 30</mark> no primeiro pedido a partir de R$ 60.</li><li>Depois da entrega, você recebe <mark>R$ 15</mark> em pontos.</li></ol>`,
  MX: `<p>Recomienda Tovu y <mark>ganan los dos</mark>.</p>
<ol><li>Comparte tu código con quien aún no haya pedido.</li><li>Tu amigo recibe <mark>hasta $120</mark> en su primer pedido de $240 o más.</li><li>Después de la entrega, tú recibes <mark>$60</mark> en puntos.</li></ol>`,
};
