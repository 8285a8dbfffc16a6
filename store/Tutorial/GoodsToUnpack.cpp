/*
 * Moves its object in each frame to a point above the first cargo box in the controller's list.
 */
#include "store/Tutorial/GoodsToUnpack.h"

#include "engine/scene/SceneObject.h"
#include "store/Game/Cargo/ProductCargoBox.h"
#include "store/Game/Office/VelmoraController.h"

namespace Velmora::Game::Tutorial {

void GoodsToUnpack::OnFrame() {
    constexpr float Above = 0.8f;
    if (Owner().ChildCount() == 0) return;  // there is no sign to move now
    const auto& boxes = VelmoraController::Instance->productCargoBoxList;
    // Without any boxes the object stays where it was last put.
    if (!boxes.empty()) Owner().SetPosition(boxes.front()->Owner().Position() + Engine::Up * Above);
}

}  // namespace Velmora::Game::Tutorial
