#pragma once

#include <memory>

#include "framework/Audio/SoundPlayer.h"
#include "framework/Input/Focus.h"
#include "framework/Interaction/Interactable.h"

namespace Engine {
class AudioSource;
}

namespace Hollwick {

class CarController;
class CarLook;
class PlayerCarData;

/// A car that the player owns. He gets in, drives, and gets out again wherever there is room beside it.
class PlayerCar : public Trekmont::Interactable {
public:
    /// The car that the player sits in; none while he walks.
    inline static Engine::Ref<PlayerCar> Driven;
    inline static Engine::StaticEvent<> OnDrivenChanged;

    std::shared_ptr<PlayerCarData> data;
    Engine::Ref<CarController> controller;  // switched off while nobody drives
    Engine::Ref<CarLook> look;
    Engine::Ref<Engine::AudioSource> engineSound, crashSound;  // he hears both, however far the camera is
    Engine::Ref<Engine::SceneObject> seat;                     // occupied while he drives

    bool IsDriven() const { return static_cast<bool>(driver); }
    void GetIn(Trekmont::ICharacter& character);
    void GetOut();
    /// Moves it to the dealer's yard, along with anyone in it.
    void BringToDealer();
    /// The same, and tells the player, who may be anywhere.
    void Tow();
    /// Records where a saved game finds the car.
    void NotePlace() const;

    void OnInteract(Trekmont::ICharacter& character) override;
    void OnWake() override;
    void OnEnable() override;
    void OnFrame() override;
    void OnLateFrame() override;
    void OnDisable() override;

private:
    void Hold(bool value);
    /// How far the driver has turned his eyes since the last call, in degrees: x down, y right.
    Engine::Vec2 TakeLook() const;
    void OnBump(float speed, Engine::Vec3 place);
    void Burn(float metres) const;
    void TellIfEmpty() const;
    void GetTowed();
    Engine::Vec3 PlaceBeside() const;

    Engine::Ref<Trekmont::ICharacter> driver;
    Trekmont::Focus::Hold focus;
    Trekmont::SoundPlayer crash{"bump"};
};

}  // namespace Hollwick
