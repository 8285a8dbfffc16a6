#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/core/Colour.h"
#include "engine/text/Wording.h"
#include "legacy/Game/NavigationMap/MapArea.h"
#include "legacy/Game/UI/TownPage.h"

namespace Engine {
class Button;
class LongList;
class Template;
}  // namespace Engine

namespace Hollwick {

class NavigationMapImage;

/// A map of the town with the player's position and his destination.
class NavigationMap : public TownPage {
public:
    inline static Engine::Ref<NavigationMap> Instance;

    struct Goal {
        Engine::Wording name;
        Engine::Vec3 place;
    };

    MapArea area;
    Engine::Ref<NavigationMapImage> imageNavigationMap;
    Engine::Ref<Engine::SceneObject> locationsParent, userLocationIndicator, orangeLocationIndicator;
    Engine::Ref<const Engine::Template> locationTemplate;  // a MapMark for the picture
    Engine::Ref<Engine::LongList> places;                  // of MapMarks
    Engine::Ref<Engine::Button> removeButton;
    std::string carIndicatorSprite, truckIndicatorSprite;  // the player's cars
    Engine::Colour houseColour, orangeColor, greenColor;   // his houses, his cars, and places where customers wait

    const std::optional<Goal>& CurrentGoal() const { return goal; }
    /// Takes its name from what is there, so that a saved game only needs the place.
    void LeadTo(Engine::Vec3 place);
    /// For a player who doesn't know yet that he has a house.
    void LeadHome();
    void RemoveGoal();

    void OnWake() override;

protected:
    void OnOpened() override;
    bool StopsTime() const override { return true; }

private:
    struct Entry {
        Goal goal;
        std::string icon;
        Engine::Colour colour;
        Engine::Wording note;
        bool calls = false;  // its mark is animated
    };
    void SetGoal(Goal value);
    void FindPlaces();
    /// The places in the list first, then all other possible goals.
    std::vector<Goal> NamedPlaces();
    /// Marks it as a place where somebody waits for the player.
    void Call(Entry& entry, Engine::Wording why) const;
    void ShowPlaces();
    void Fill(Engine::SceneObject& row, const Entry& entry);
    void PinPlayerPosition();
    void PinGoal(bool isNew);
    void Pick(Engine::Vec2 share);
    void Pin(Engine::SceneObject& mark, Engine::Vec3 place) const;

    std::optional<Goal> goal;
    std::vector<Entry> entries;
};

}  // namespace Hollwick
