/*
 * Checks how objects are highlighted, by exchanged materials and by an outline. MaterialChanger
 * replaces the materials of a renderer with changed copies or with one override, and later puts
 * back the old ones. OutlinableZumo sets the outline colour on the renderer and, when the
 * highlight ends, asks the product slot whether there is still room.
 */
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Scenes.h"
#include "engine/testing/PlayTest.h"
#include "framework/Interaction/IProductSlot.h"
#include "framework/Interaction/MaterialChangerExtended.h"
#include "framework/Interaction/MaterialChangerInfo.h"
#include "legacy/Utility/OutlinableZumo.h"

namespace Velmora {
namespace {

using Engine::Material;
using Engine::MeshRenderer;
using Trekmont::MaterialChanger;

class HighlightTest : public Engine::PlayTest {};

TEST_F(HighlightTest, EqualObjectsShareTheirHighlightMaterials) {
    const auto info = std::make_shared<Trekmont::MaterialChangerInfo>();
    info->m_FloatProperties = {{"_Smoothness", 0.8f}, {"_Wetness", 1}};
    const auto wood = std::make_shared<Material>("wood"), steel = std::make_shared<Material>("steel");
    const auto add = [&](std::vector<std::shared_ptr<Material>> materials) -> MeshRenderer& {
        auto& object = Engine::Scenes::Add("thing");
        auto& renderer = object.Add<MeshRenderer>();
        renderer.SetSharedMaterials(std::move(materials));
        // Switched off while the component is added and gets its info, so the info is already
        // there when the object becomes active.
        object.SetActive(false);
        object.Add<MaterialChanger>().m_Info = info;
        object.SetActive(true);
        object.Get<MaterialChanger>()->SetMaterialWithEffects();
        return renderer;
    };
    auto& one = add({wood, nullptr, steel});
    const auto& other = add({wood, nullptr, steel});
    const auto& turned = add({steel, nullptr, wood});
    // Compares pointers, not contents: both objects must use the very same materials, not just
    // equal ones.
    EXPECT_EQ(one.SharedMaterials(), other.SharedMaterials());
    EXPECT_EQ(one.SharedMaterials()[0]->name, "wood_WithEffects");
    EXPECT_EQ(one.SharedMaterials()[0]->smoothness, 0.8f);
    // The highlight belongs to a copy. If the original changed, other objects made of wood would
    // change with it.
    EXPECT_EQ(wood->smoothness, 0);
    EXPECT_EQ(turned.SharedMaterials()[0]->name, "steel_WithEffects");
    // An empty place in the list stays empty, so the others keep their index.
    EXPECT_EQ(one.SharedMaterials()[1], nullptr);
    const auto& bare = add({});
    ASSERT_EQ(bare.SharedMaterials().size(), 1u) << "a model in its own colours is highlighted, too";
    EXPECT_EQ(bare.SharedMaterials()[0]->smoothness, 0.8f);
    // The extra material has to go again, leaving the list as empty as it was.
    bare.Owner().Get<MaterialChanger>()->SetDefaultMaterial();
    EXPECT_TRUE(bare.SharedMaterials().empty());

    auto& changer = *one.Owner().Get<MaterialChanger>();
    changer.SetOverrideMaterial(steel);
    // Unlike the effects, an override fills all three places, including the one that was empty.
    EXPECT_EQ(one.SharedMaterials(), std::vector(3, steel));
    changer.SetDefaultMaterial();
    EXPECT_EQ(one.SharedMaterials()[0], wood);
}

TEST_F(HighlightTest, OnlyListedRenderersChangeTheirMaterial) {
    auto& object = Engine::Scenes::Add("thing");
    auto& handle = object.AddChild("handle").Add<MeshRenderer>();
    auto& door = object.AddChild("door").Add<MeshRenderer>();
    const auto wood = std::make_shared<Material>("wood"), steel = std::make_shared<Material>("steel");
    for (auto* part : {&handle, &door}) part->SetSharedMaterials({wood});
    object.SetActive(false);
    auto& changer = object.Add<Trekmont::MaterialChangerExtended>();
    // Only the handle is listed, so the door must keep its wood although it belongs to the same
    // object.
    changer.m_Renderers = {handle};
    object.SetActive(true);
    changer.SetOverrideMaterial(steel);
    EXPECT_EQ(handle.SharedMaterials()[0], steel);
    EXPECT_EQ(door.SharedMaterials()[0], wood);
}

// A slot whose room the test can change at will.
class Slot : public Engine::Component, public Game::IProductSlot {
public:
    bool hasRoom = true;
    bool HasRoom() const override { return hasRoom; }
};

TEST_F(HighlightTest, ProductHintReturnsAfterHoverWhileTheShelfHasRoom) {
    auto& object = Engine::Scenes::Add("shelf");
    auto& renderer = object.Add<MeshRenderer>();
    auto& slot = object.Add<Slot>();
    auto& outline = object.Add<OutlinableZumo>();
    // Gives the outline component one frame to start before it is used.
    Frames(1);
    outline.ActiveOutline(false);
    EXPECT_EQ(renderer.outline, outline.startcolor);

    outline.PlaceableInteractInfo = slot;
    outline.DisableOutline();
    // While there is room, the end of the hover brings back the hint colour instead of removing
    // the outline.
    EXPECT_EQ(renderer.outline, OutlinableZumo::HelperColour);
    outline.ActiveOutline(false);
    EXPECT_EQ(renderer.outline, outline.startcolor);
    slot.hasRoom = false;
    outline.DisableOutline();
    // Once the slot is full the outline becomes invisible, which is read from its alpha.
    EXPECT_EQ(renderer.outline.a, 0);
}

}  // namespace
}  // namespace Velmora
