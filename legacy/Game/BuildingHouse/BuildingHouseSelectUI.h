#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Image;
class Label;
class LongList;
class Wording;
}  // namespace Engine

namespace Hollwick {

class BuildLandBuildSign;
struct BuildableHouseListSO;

/// The houses that can be built here, and what they cost.
class BuildingHouseSelectUI : public Engine::Component {
public:
    Engine::Ref<BuildLandBuildSign> sign;  // that opened this page
    Engine::Ref<Engine::LongList> list;
    Engine::Ref<Engine::Image> selectedHouseImage;
    Engine::Ref<Engine::Label> selectedNameText;
    Engine::Ref<Engine::Label> selectedRoomText, selectedGrossText, selectedPoolText, buildDayTimeText;
    Engine::Ref<Engine::Label> selectedWorthText, selectedRentText;  // what others will pay for the house
    Engine::Ref<Engine::Button> buildSelectedHouseButton;
    Engine::Ref<Engine::Label> selectedHousePriceText;  // on the button above

    void OnWake() override;
    void OnEnable() override { ActiveSelectedHouseInfo(0); }

private:
    const BuildableHouseListSO& Houses() const;
    Engine::Wording PriceOf(int house) const;
    void Fill(Engine::SceneObject& cell, int entry);
    void ActiveSelectedHouseInfo(int house);
    void SelectedHouseStartBuild();

    int selected = 0;
};

}  // namespace Hollwick
