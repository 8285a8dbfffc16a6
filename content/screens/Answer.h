#pragma once

namespace Engine {
class Button;
}

namespace Velmora {

/// Makes the button an answer of a question. Answers share the width of their row, and Return gives the bright one;
/// Escape gives none.
Engine::Button& AsAnswer(Engine::Button& button);

}  // namespace Velmora
