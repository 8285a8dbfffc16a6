#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {
class MeshRenderer;
class SolidText;
struct Colour;
}  // namespace Engine

namespace Hollwick {

class OfficeSign;
struct OfficeDesignItem;

/// The player's office on Main Street: shows designs that are tried out, and those that its owner has chosen for good.
/// Designs are identified by their place in the catalogue's lists.
class OfficeController : public Engine::Component {
public:
    inline static Engine::Ref<OfficeController> Instance;

    Engine::Ref<Engine::MeshRenderer> officeMesh;  // with one material each for front, walls and floor, among others
    std::vector<Engine::Ref<Engine::MeshRenderer>> outsideGroundMeshes;
    Engine::Ref<OfficeSign> officeSignsParent;  // the board behind the letters
    Engine::Ref<Engine::SolidText> tabelaText;
    float tabelaStartTextFontSize = 0.5f;    // with the slider at 0
    float characterSpaceMultiplier = 0.01f;  // extra space between letters for each step of the slider
    float tabelaWidth = 4;                   // longer names are shrunk

    // The letters on the sign (tabela), while being edited and once bought: text, spacing, colour, size.
    inline static Engine::StaticEvent<std::string> tabelaNameValueOnUpdate;
    inline static Engine::StaticEvent<Engine::Colour> tabelaColorValueOnUpdate;
    inline static Engine::StaticEvent<float> tabelaTextSpaceValueOnUpdate, tabelaTextSizeValueOnUpdate;
    inline static Engine::StaticEvent<std::string, float, Engine::Colour, float> tabelaBuyButtonOnClick;

    void UpdateOutsideWall(int index);
    void UpdateInsideWall(int index);
    void UpdateInsideGround(int index);
    void UpdateOutsideGround(int index);
    void UpdateInsideFurnuriteItems(int index);
    void UpdateOutSideFurnuriteItems(int index);
    void UpdateModel(int index);

    void UpdateTabelaText(std::string text);
    void UpdateTabelaColor(Engine::Colour colour);
    void UpdateTabelaTextSpace(float sliderValue);
    void UpdateTabelaTextSize(float sliderValue);

    // Shows the designs that the player has bought.
    void Load();
    void UpdateOfficeDesign();
    void ResetTabela();

    void OnWake() override;
    void OnEnable() override;
    void OnStart() override { Load(); }

private:
    using Sets = std::vector<Engine::Ref<Engine::SceneObject>>;
    /// Returns whether the set was created just now.
    bool ShowSet(Sets& sets, const std::vector<OfficeDesignItem>& items, int index);
    void Paint(std::size_t slot, const OfficeDesignItem& item);
    void FitSign();
    void SaveTabela(std::string text, float spaceValue, Engine::Colour color, float textSize);

    Sets spawnedOutsideFurnitureItems, spawnedinsideFurnitureItems;  // created when first shown
};

}  // namespace Hollwick
