#pragma once

#include <array>
#include <functional>
#include <utility>
#include <vector>

#include "legacy/Game/Car/Car.h"
#include "legacy/Game/Car/PlayerCarData.h"
#include "legacy/Game/Devices/Device.h"

namespace Engine {
class InputField;
class Label;
class Slider;
}  // namespace Engine

namespace Hollwick {

/// Where the dealer does up a car. Every choice shows on the car at once; what isn't paid for is taken off again. Parts
/// that the player already has stay on.
class CarWorkshop : public Device {
public:
    inline static Engine::Ref<CarWorkshop> Instance;

    /// One of several things to choose from, with its price or a note that the player has it.
    struct Choice {
        Engine::Ref<Engine::Button> button;
        Engine::Ref<Engine::Label> note;  // none if all cost the same
    };
    struct Page {
        Engine::Ref<Engine::Button> tab;
        Engine::Ref<Engine::SceneObject> content;
        bool Car::*refused;  // set on models that can't have this
    };
    std::vector<Page> pages;
    std::vector<Choice> colours;
    std::vector<Engine::Colour> paints;                // one for each choice
    std::array<Engine::Ref<Engine::Button>, 2> areas;  // body, roof
    std::vector<Choice> wheels, stickers;              // the first choice is none
    Engine::Ref<Engine::Slider> front, back;
    Engine::Ref<Engine::Slider> metallic, smoothness, blend;  // of the paint
    Engine::Ref<Engine::InputField> plate;
    Engine::Ref<Engine::Button> buy, repair;
    Engine::Ref<Engine::SceneObject> lamps;  // part of the workshop's view; they light the car when it is dark

    /// Does nothing while another car is there.
    void Take(const std::shared_ptr<PlayerCarData>& newCar, Trekmont::ICharacter& owner);
    /// For all changes that the player hasn't paid for yet.
    int Price() const;

    void OnWake() override;
    void OnStart() override;

protected:
    void OnOpened() override;
    void OnClosed() override;

private:
    /// Each with the value it changes.
    std::vector<std::pair<Engine::Slider*, float PlayerCarData::*>> Sliders() const;
    void Show();
    void ShowPage(std::size_t page);
    void Change(const std::function<void(PlayerCarData&)>& how);
    void Buy();
    void Repair();
    bool IsPaintPaid() const;
    bool IsSuspensionPaid() const;
    int WheelsPrice() const;
    int StickerPrice() const;

    std::shared_ptr<PlayerCarData> car;
    PlayerCarData wanted;  // the car as shown; not all of it is paid for
    std::size_t area = 0;
};

}  // namespace Hollwick
