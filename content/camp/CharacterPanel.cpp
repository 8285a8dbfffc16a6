/*
 * Builds the panel with the player's figure and the four slots for clothes beside it. The figure
 * stands in a studio far below the world, where a camera of its own takes the picture that
 * CharacterPreviewUI shows. Garments are not loaded when they are put on: they are all attached to
 * the figure at the start and registered with BodyClothing under their item numbers.
 * AddCharacterPanel puts picture, hint and slots together and returns the panel.
 */
#include "content/camp/CharacterPanel.h"

#include <string>

#include "content/camp/Items.h"
#include "content/camp/PackParts.h"
#include "content/camp/SlotParts.h"
#include "content/data/Palette.h"
#include "content/people/PersonLook.h"
#include "content/screens/NeedsHud.h"
#include "engine/animation/Animator.h"
#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Model.h"
#include "engine/render/Texture.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Ui.h"
#include "framework/Body/BodyClothing.h"
#include "framework/UISystem/Gameplay/Inventory/CharacterPreviewRotationHandlerUI.h"
#include "framework/UISystem/Gameplay/Inventory/CharacterPreviewUI.h"
#include "framework/UISystem/PanelUI.h"
#include "framework/UISystem/PointeEventsReceiverUI.h"

namespace Velmora {
namespace {

using Engine::Rect;
using Engine::SceneObject;
using Engine::Ui;
using Trekmont::BodySystem::BodyClothing;
using Trekmont::BodySystem::ClothingType;
using namespace PackParts;
using namespace Trekmont::UISystem;

/// Worn below everything else; as items they don't exist. The shirt has the colours of the sleeves before his eyes.
const Items::Garment Shirt{-1, "top_pullover", "coral", "cream"}, Shorts{-2, "bottom_shorts", "sand", "sand"},
    Sneakers{-3, "shoes_sneakers", "teal", "cream"};

// Goes by how the wardrobe name begins. Whatever is no hat, top or bottom counts as something for
// the feet, so a new kind of garment needs a line of its own here.
ClothingType TypeOf(const std::string& part) {
    if (part.starts_with("hat")) return ClothingType::Head;
    if (part.starts_with("top")) return ClothingType::Torso;
    return part.starts_with("bottom") ? ClothingType::Legs : ClothingType::Feet;
}

// The body must already have its BodyClothing, because the piece is appended to that component's
// list.
void AddGarment(SceneObject& body, const Items::Garment& garment) {
    // The name is also stored in the ClothingItem and ties it to this object. For the shirt it is
    // "item -1".
    auto& object = body.AddChild("item " + std::to_string(garment.item));
    auto& renderer = object.Add<Engine::MeshRenderer>();
    renderer.mesh = Engine::Model::LoadMesh("wardrobe/" + garment.part);
    renderer.SetSharedMaterial(Cloth(garment.main, garment.second));
    BodyClothing::ClothingItem piece{object.name, garment.item, TypeOf(garment.part), {}};
    if (garment.part == "shoes_boots") piece.BlendshapesToEnable = {"tucked"};  // trousers go into boots
    // Apart from hats, a garment needs two files of the same name in the wardrobe: the mesh and
    // the picture for its opacity mask.
    if (piece.Type != ClothingType::Head)
        piece.OpacityMask = Engine::Texture::Load("wardrobe/" + garment.part + ".png");
    body.Get<BodyClothing>()->m_Clothing.push_back(std::move(piece));
}

BodyClothing& AddFigure(SceneObject& stand) {
    constexpr int Look = 28;
    auto& body = stand.AddChild("figure");
    // Turned round to face the camera, which stands at z = -4 and is given no rotation.
    body.SetLocalEuler({0, 180, 0});
    // Switched off before anything is added, and still off when this function returns.
    body.SetActive(false);
    AddPerson(body, Look);
    body.Get<Engine::Animator>()->states = ShopperMovements();
    // Hair and head stay, the other parts give way to the body and garments from the wardrobe.
    // This has to run before those are added: their names contain neither "/hair" nor "/head", so
    // the loop would switch them off too.
    for (std::size_t i = 0; i < body.ChildCount(); ++i) {
        auto& part = body.Child(i);
        const bool isHair = part.name.find("/hair") != std::string::npos;
        part.SetActive(isHair || part.name.find("/head") != std::string::npos);
        // Over her shoulder, so that she stays recognisable whatever she puts on.
        if (isHair) part.Get<Engine::MeshRenderer>()->mesh = Engine::Model::LoadMesh("wardrobe/hair");
    }
    auto& skin = body.AddChild("skin");
    auto& renderer = skin.Add<Engine::MeshRenderer>();
    renderer.mesh = Engine::Model::LoadMesh("wardrobe/body");
    // Uses the first material of the person's first part, so that the new body matches her. That
    // part must have a MeshRenderer.
    renderer.SetSharedMaterial(body.Child(0).Get<Engine::MeshRenderer>()->SharedMaterials().front());
    auto& clothing = body.Add<BodyClothing>();
    clothing.m_BodyTransform = skin;
    // The basic clothes are registered first, then the garments that exist as items.
    for (const auto& garment : {Shirt, Shorts, Sneakers}) AddGarment(body, garment);
    for (const auto& garment : Items::Garments()) AddGarment(body, garment);
    return clothing;
}

Engine::Camera& AddCamera(SceneObject& studio) {
    auto& object = studio.AddChild("camera");
    object.SetLocalPosition({0, 0.84f, -4});
    auto& camera = object.Add<Engine::Camera>();
    camera.SetEnabled(false);  // it only takes photographs
    camera.fieldOfView = 44;
    // She stands 4 away from the camera, so there is as much depth behind her as in front.
    camera.farPlane = 8;
    return camera;
}

void AddPicture(SceneObject& panel, SceneObject& screen) {
    constexpr Engine::Vec3 FarFromEverything{0, -200, 0};
    auto& studio = screen.AddChild("studio");
    studio.SetLocalPosition(FarFromEverything);
    auto& stand = studio.AddChild("stand");

    auto& picture = Ui::AddObject(panel, "picture");
    // The 104 on the left keeps her clear of the slots, which end at 20 + 76 = 96.
    picture.Get<Rect>()->Fill(104, 56, 8, 48);
    auto& preview = picture.Add<CharacterPreviewUI>();
    preview.m_Picture = picture.Add<Engine::Image>();
    preview.m_Camera = AddCamera(studio);
    preview.m_BodyClothing = AddFigure(stand);
    // The pieces that cover most of her come first: the fourth one hides nothing.
    preview.m_Places = {{"Torso", Shirt.item}, {"Legs", Shorts.item}, {"Feet", Sneakers.item}, {"Head"}};
    auto& hand = picture.Add<CharacterPreviewRotationHandlerUI>();
    hand.m_Preview = preview;
    hand.m_PointerEventsReceiver = picture.Add<PointeEventsReceiverUI>();
    // Dragging turns the stand and not the figure, so her own half turn towards the camera is left
    // alone.
    hand.m_Root = stand;
}

void AddHint(SceneObject& panel) {
    auto& row = Ui::Row(panel, "hint", 8);
    row.Get<Rect>()->Across(0, 28, 18);
    row.Get<Engine::Stack>()->along = Engine::Stack::Place::Middle;
    Ui::AddIcon(row, "icon", "look", 22, "textOnDarkMuted");
    AddText(row, "Drag to turn", 16, "textOnDarkMuted", false);
}

}  // namespace

PanelUI& AddCharacterPanel(SceneObject& place, SceneObject& screen) {
    const auto parts = AddPanel(place, "You");
    auto& panel = parts.panel.Owner();
    AddNeedsSummary(parts.head);
    AddPicture(panel, screen);
    AddHint(panel);
    auto& clothes = Ui::Column(panel, "clothes", 12);
    // Four slots of 76 and three gaps of 12 make 340. With a fifth slot this height has to grow.
    clothes.Get<Rect>()->At({0, 0.5f}, {20, 0}).Sized(76, 340);
    const auto add = [&clothes](const char* part, const Engine::Template& slot) {
        AddSlots(clothes, part, 76, {76, 76}, slot);
    };
    // The four names are the same as those in the preview's m_Places and should be changed
    // together with them.
    add("Head", HeadSlotTemplate);
    add("Torso", TorsoSlotTemplate);
    add("Legs", LegsSlotTemplate);
    add("Feet", FeetSlotTemplate);
    return parts.panel;
}

}  // namespace Velmora
