#pragma once

#include "content/computer/ComputerParts.h"

/// One for each icon on the desktop.
namespace Velmora {

ComputerParts::Window& AddShopWindow(Engine::SceneObject& windows);
ComputerParts::Window& AddPricesWindow(Engine::SceneObject& windows);
ComputerParts::Window& AddBillsWindow(Engine::SceneObject& windows);
ComputerParts::Window& AddStoreManagerWindow(Engine::SceneObject& windows);
/// A small one, over the desktop.
ComputerParts::Window& AddMusicWindow(Engine::SceneObject& desktop);
ComputerParts::Window& AddStaffWindow(Engine::SceneObject& windows);
ComputerParts::Window& AddUniformsWindow(Engine::SceneObject& windows);
ComputerParts::Window& AddWallpapersWindow(Engine::SceneObject& windows);
ComputerParts::Window& AddLeaderboardWindow(Engine::SceneObject& windows);

}  // namespace Velmora
