#pragma once

#include <string_view>
#include <vector>

#include "engine/core/Math.h"
#include "engine/core/Ref.h"
#include "engine/text/Wording.h"

namespace Engine {
class SceneObject;
class SolidText;
}  // namespace Engine

namespace Velmora {

/// A number that stands out from a plate, a wall or a sign; what it says is set later.
Engine::SolidText& AddSolidNumber(Engine::SceneObject& parent, Engine::Vec3 place, float size,
                                  std::string_view colour = "charcoal");

/// The same with a word, no longer than that.
Engine::SolidText& AddSolidWord(Engine::SceneObject& parent, Engine::Wording word, Engine::Vec3 place, float size,
                                std::string_view colour, float widest);

/// The same on both sides of a board, no longer than that.
std::vector<Engine::Ref<Engine::SolidText>> AddSolidTexts(Engine::SceneObject& board, Engine::Vec3 place, float size,
                                                          std::string_view colour, float widest);
/// Hangs below a sale sign, for the price.
std::vector<Engine::Ref<Engine::SolidText>> AddPricePlate(Engine::SceneObject& saleSign);

}  // namespace Velmora
