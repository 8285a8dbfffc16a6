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

/// Where the dealer does up a car. All that is chosen shows on the car at once; what isn't paid for is taken off again.
class CarWorkshop : public Device {
public:
    inline static Engine::Ref<CarWorkshop> Instance;

    /// One of several things to choose from, with its price or that it is the player's.
    struct Choice {
        Engine::Ref<Engine::Button> button;
        Engine::Ref<Engine::Label> note;  // none where all cost the same
    };
    struct Page {
        Engine::Ref<Engine::Button> tab;
        Engine::Ref<Engine::SceneObject> content;
        bool Car::*refused;  // by models that don't take it
    };
    std::vector<Page> pages;
    std::vector<Choice> colours;
    std::vector<Engine::Colour> paints;                // those of the choices
    std::array<Engine::Ref<Engine::Button>, 2> areas;  // body, roof
    std::vector<Choice> wheels, stickers;              // the first is the one without any
    Engine::Ref<Engine::Slider> front, back;
    Engine::Ref<Engine::Slider> metallic, smoothness, blend;  // of the paint
    Engine::Ref<Engine::InputField> plate;
    Engine::Ref<Engine::Button> buy, repair;
    Engine::Ref<Engine::SceneObject> lamps;  // part of its view; they show the paint when it is dark

    /// Nothing happens while another car is there.
    void Take(const std::shared_ptr<PlayerCarData>& newCar, Trekmont::ICharacter& owner);
    /// Of all that was changed and isn't the player's yet.
    int Price() const;

    void OnWake() override;
    void OnStart() override;

protected:
    void OnOpened() override;
    void OnClosed() override;

private:
    /// Each with what it changes.
    std::vector<std::pair<Engine::Slider*, float PlayerCarData::*>> Sliders() const;
    void Show();
    void ShowPage(std::size_t page);
    void Change(const std::function<void(PlayerCarData&)>& how);
    void Buy();
    void Repair();
    bool IsPaintPaid() const;
    bool IsSuspensionPaid() const;

    std::shared_ptr<PlayerCarData> car;
    PlayerCarData wanted;  // as it is shown; not all of it is paid for
    std::size_t area = 0;
};

}  // namespace Hollwick
