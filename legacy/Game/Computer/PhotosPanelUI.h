#pragma once

#include <memory>
#include <vector>

#include "engine/storage/Files.h"
#include "store/UI/Computer/ComputerWindowTab.h"

namespace Engine {
class Button;
class Image;
class LongList;
class Texture;
}  // namespace Engine

namespace Hollwick {

/// The photographs that the player has taken, and the chosen one. They are files of his own, which he may also change
/// outside the game.
class PhotosPanelUI : public Velmora::Game::Computer::UI::ComputerWindowTab {
public:
    Engine::Ref<Engine::LongList> list;  // of PhotoEmptySlots
    Engine::Ref<Engine::Image> photo;
    Engine::Ref<Engine::Button> deleteButton;
    Engine::Ref<Engine::SceneObject> photoPanel, noPhotosText;

    void OpenUI() override;
    void CloseUI() override;
    void OnWake() override;

private:
    struct HouseScreenShot {
        Engine::Files::Path file;
        std::shared_ptr<const Engine::Texture> texture;  // read when first shown
    };
    void LoadPictues();
    const std::shared_ptr<const Engine::Texture>& PictureOf(int entry);
    void Fill(Engine::SceneObject& cell, int entry);
    void Select(int entry);
    void DeleteImage();

    std::vector<HouseScreenShot> photos;  // the newest first
    int imageID = 0;                      // the chosen one
};

}  // namespace Hollwick
