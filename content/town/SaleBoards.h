#pragma once

#include <initializer_list>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Math.h"
#include "engine/core/Ref.h"

namespace Engine {
class SceneObject;
class SolidText;
}  // namespace Engine

namespace Velmora {

/// A board on its post, for something that is on offer. It says one of these in the player's language: "sale",
/// "rent", "sold" or "soon".
Engine::SceneObject& AddSaleBoard(Engine::SceneObject& parent, Engine::Vec3 place, float yaw,
                                  std::initializer_list<const char*> prints = {"sale"});

/// The height of a board that can be looked over, where several stand together.
inline constexpr float LowBoard = 0.62f;

/// For a board that would show one of these prints, whose words are English: in any other language its paper is blank,
/// and `sides` say the same. The rest of it has the colours `main` and `second`.
void WriteByLanguage(Engine::SceneObject& board, const std::vector<std::string>& prints,
                     std::vector<Engine::Ref<Engine::SolidText>> sides, std::string_view main = "white",
                     std::string_view second = "white");

}  // namespace Velmora
