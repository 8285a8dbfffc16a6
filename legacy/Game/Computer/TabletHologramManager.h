#pragma once

#include <memory>
#include <vector>

#include "store/UI/Computer/ComputerWindowTab.h"

namespace Engine {
class Label;
class Material;
class MeshRenderer;
}  // namespace Engine

namespace Hollwick {

class TabletHouseIdHolder;

/// A small model of the town on the tablet that shows which houses the player owns, and which ones he could buy.
class TabletHologramManager : public Velmora::Game::Computer::UI::ComputerWindowTab {
public:
    Engine::Ref<Engine::SceneObject> tapletParent;       // lies on its back below the model
    Engine::Ref<Engine::SceneObject> hologramTransform;  // the ground of the town, in the town's own units
    Engine::Ref<Engine::SceneObject> playerPlace;
    std::vector<Engine::Ref<Engine::MeshRenderer>> motel;
    Engine::Vec2 from, to;  // the x and z that fit the screen: a player farther out is shown at the edge
    std::shared_ptr<Engine::Material> greenMaterial, orangeMaterial, grayMaterial;  // his, for sale, all others
    Engine::Ref<Engine::Label> greenInfoText, orangeInfoText, grayInfoText;         // how many of each there are
    float scale = 0.0021f;

    void OpenUI() override;
    void CloseUI() override;

private:
    void MoveTablet(Engine::Vec3 place, Engine::Vec3 euler, float seconds) const;
    void BuildHouses();
    void PaintHouses() const;
    const std::shared_ptr<Engine::Material>& MaterialOf(int houseNo) const;

    std::vector<Engine::Ref<TabletHouseIdHolder>> houses;
};

}  // namespace Hollwick
