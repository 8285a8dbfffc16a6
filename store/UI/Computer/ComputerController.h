#pragma once

#include "framework/Input/Focus.h"
#include "store/Game/Input/KeyedInteractable.h"

namespace Velmora::Game {
class PaintingBrushController;
class Placeable;
}  // namespace Velmora::Game

namespace Velmora::Game::Computer {

/// The computer on its desk: the player sits down at it, or moves it.
class ComputerController : public Inputs::KeyedInteractable {
public:
    Engine::Ref<Engine::SceneObject> computerUI;               // the desktop, shown while the player sits here
    Engine::Ref<Engine::SceneObject> computerCam;              // looks at the screen
    Engine::Ref<Engine::SceneObject> paintBrushSpawnPosition;  // where the paint roller belongs

    ComputerController();

    void CloseComputerScreen();

    void OnInteract(Trekmont::ICharacter& character) override;
    void OnInteractSecondButton(Trekmont::ICharacter& character) override;
    void OnWake() override;
    void OnEnable() override;
    void OnStart() override;

private:
    void GoBack();
    void TakeBack(PaintingBrushController& brush);
    Engine::Vec3 FindPlaceFor(const Engine::SceneObject& roller) const;

    Engine::Ref<Placeable> placeable;
    Trekmont::Focus::Hold focus;
    bool interacted = false;
};

}  // namespace Velmora::Game::Computer
