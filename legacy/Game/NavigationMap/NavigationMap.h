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

/// The town from above, where the player is in it, and where he wants to go.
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
    Engine::Colour houseColour, orangeColor, greenColor;   // his houses, his cars, and where customers wait

    const std::optional<Goal>& CurrentGoal() const { return goal; }
    /// By the name of what is there, so that a place alone is all that a saved game has to know.
    void LeadTo(Engine::Vec3 place);
    /// For who doesn't know yet that he has a house.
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
        bool calls = false;  // its mark moves
    };
    void SetGoal(Goal value);
    void FindPlaces();
    /// Those of the list first, then whatever else one may be led to.
    std::vector<Goal> NamedPlaces();
    /// Somebody waits for the player there.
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
