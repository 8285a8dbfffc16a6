/*
 * Builds what the player can hold in his hand, and the wheel and keys to choose and use it. Each
 * tool is a template that puts together its behaviour, a grip with model and hand, and the grip's
 * moves. AddHandTools prepares the player to hold them, and AddToolWheel lists them for the wheel,
 * which shows a slot for each entry. Rubbish is not on the wheel; it goes straight to the player's
 * HandTools. A move's name ties a tool's events to its poses, so the two have to agree.
 */
#include "content/town/HandTools.h"

#include "content/data/Palette.h"
#include "content/parts/HeldParts.h"
#include "content/screens/ActionKeyMaker.h"
#include "content/screens/WheelParts.h"
#include "content/town/PlayerArmsLook.h"
#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Model.h"
#include "engine/scene/Template.h"
#include "engine/ui/Ui.h"
#include "framework/Effects/ParticleBurst.h"
#include "framework/Events/TMQEventHandler.h"
#include "framework/Wieldables/FPWieldablePoses.h"
#include "framework/Wieldables/PlayerWieldablesInput.h"
#include "framework/Wieldables/WieldablesController.h"
#include "legacy/Game/BugSpray/SprayHand.h"
#include "legacy/Game/CleaningHand/PlayerCleaningHand.h"
#include "legacy/Game/Garage/GarageRemoteController.h"
#include "legacy/Game/Hand/HandTools.h"
#include "legacy/Game/Hand/HiHand.h"
#include "legacy/Game/HandWheel/HandToolKeys.h"
#include "legacy/Game/HandWheel/HandWheelUI.h"
#include "legacy/Game/HandWheel/HandWheelUI_Input.h"
#include "legacy/Game/PaintBrush/PaintBrushHand.h"
#include "legacy/Game/Rycle/TrashHand.h"
#include "legacy/Game/Tutorial/VisualTutorialType.h"
#include "mobile/AimingKey.h"
#include "store/UI/KeyboardUI/KeyboardUI_Template.h"

namespace Velmora {
namespace {

using namespace HeldParts;
using Engine::KeyCode;
using Engine::SceneObject;
using Engine::Template;
using Engine::Ui;
using Engine::Vec3;
using Hollwick::HandTool;
using Hollwick::HandWheelUI_Input;
using Trekmont::WieldableSystem::FPWieldablePoses;

Engine::Wording Text(const char* entry) { return {"KeyboardManagement", entry}; }

// Adds what the tools have in common. The events are declared before the tool itself is added, so
// they are there when it first looks for them. `move` is the tool's own event; where a template
// gives the grip a move for it, the name is repeated there and both have to be changed together.
template <class Tool>
Tool& AddTool(SceneObject& item, const char* move) {
    item.Add<Trekmont::TMQEventHandler>().Declare({"On Equip", "On Holster", "On Rest", move});
    auto& tool = item.Add<Tool>();
    tool.m_Holstering.Duration = 0.25f;
    return tool;
}

// The clip loops, so it has no end of its own and the tool that gets it has to stop it.
Engine::AudioSource& AddSound(SceneObject& item, const char* clip) {
    auto& sound = item.Add<Engine::AudioSource>();
    sound.clip = Engine::AudioClip::Load(clip);
    sound.loop = true;
    sound.volume = 0.5f;
    return sound;
}

Trekmont::ParticleBurst& AddBits(SceneObject& parent, const char* name) {
    auto& object = parent.AddChild(name);
    // Switched off before the burst is added, so that it doesn't start before its mesh and the
    // caller's sizes are set. Sponge and Spray receive the object still off, as `balloon` and
    // `puff`.
    object.SetActive(false);
    auto& bits = object.Add<Trekmont::ParticleBurst>();
    bits.m_Mesh = Engine::Model::LoadMesh("cleaning/bubble");
    bits.m_Repeats = true;
    return bits;
}

const Template Sponge("Held sponge", [](SceneObject& item) {
    auto& sponge = AddTool<Hollwick::PlayerCleaningHand>(item, "On Wipe");
    sponge.useText = Text("Hold to wipe");
    sponge.me_Sound = AddSound(item, "wipe");
    auto& grip = AddGrip(item, {0.18f, -0.15f, 0.62f}, {-14, -12, 14}, 0.6f);
    AddHeldModel(grip, "cleaning/sponge", {0, 0, 0.035f}, {90, 0, 90});
    AddHand(grip, Hand::Right, Forearm::Low, {0.01f, 0, 0});
    // Round and round against the wall, until it is let go.
    auto& moves = grip.Get<FPWieldablePoses>()->m_Moves;
    // Each step is a time, a shift and a turn. The last one, at 0.50, does not go back to the
    // start but lies on the circle, so that the next round can follow without a jump.
    moves.push_back({"On Wipe",
                     {{0.12f, {-0.09f, 0.13f, 0.13f}, {0, 4, 2}},
                      {0.25f, {-0.19f, 0.08f, 0.14f}, {0, -6, 10}},
                      {0.38f, {-0.11f, 0.02f, 0.13f}, {0, -2, 4}},
                      {0.50f, {-0.02f, 0.07f, 0.12f}, {0, 8, -6}}},
                     {}});
    // Since the wipe has no way back of its own, this single step without shift or turn brings the
    // hand to rest in 0.25.
    moves.push_back({"On Rest", {{0.25f}}, {}});
    // The foam hangs on the item, not on the grip, so it doesn't circle with the hand.
    auto& foam = AddBits(item, "foam");
    foam.m_Size = 1.6f;
    foam.m_Count = 16;
    foam.m_Radius = 0.08f;
    foam.m_Speed = 0.22f;
    foam.m_Gravity = -0.5f;
    foam.m_Duration = 0.9f;
    sponge.balloon = foam.Owner();
});

const Template Spray("Held spray", [](SceneObject& item) {
    auto& can = AddTool<Hollwick::SprayHand>(item, "On Spray");
    can.useText = Text("Hold to spray");
    can.me_Sound = AddSound(item, "spray");
    auto& grip = AddGrip(item, {0.24f, -0.17f, 0.66f}, {4, -8, 4}, 0.8f);
    AddHeldModel(grip, "cleaning/spray", {0, -0.14f, 0});
    AddHand(grip, Hand::Right, Forearm::Low, {});
    // A short kick back and up, then a bare time: no shift and no turn, so the hand is at rest
    // again at 0.3. The remote and the brush end their moves the same way.
    grip.Get<FPWieldablePoses>()->m_Moves.push_back(
        {"On Spray", {{0.07f, {0, 0.008f, -0.03f}, {-5, 0, 0}}, {0.3f}}, {}});
    // Unlike the foam, the puff belongs to the grip and follows the can when it kicks. Its place
    // is relative to the grip.
    auto& cloud = AddBits(grip, "puff");
    cloud.Owner().SetLocalPosition({0, 0.075f, 0.10f});
    cloud.m_Size = 0.9f;
    cloud.m_Count = 60;
    cloud.m_Spread = 0.08f;
    cloud.m_Speed = 10;  // as far as it kills
    cloud.m_Gravity = 0;
    cloud.m_Duration = 0.5f;
    can.puff = cloud.Owner();
});

const Template Remote("Held garage remote", [](SceneObject& item) {
    auto& remote = AddTool<Hollwick::GarageRemoteController>(item, "On Press");
    remote.useText = Text("Press");
    auto& grip = AddGrip(item, {0.15f, -0.15f, 0.48f}, {-12, 10, 4}, 0.3f);
    // One place for the remote and both of its lights, so that the lights sit exactly on the body.
    // Move all three together.
    constexpr Vec3 InFist{0, 0.055f, 0.005f};
    AddHeldModel(grip, "remote/remote", InFist);
    remote.activeLight = AddHeldModel(grip, "remote/open", InFist);
    remote.closedLight = AddHeldModel(grip, "remote/shut", InFist);
    AddHand(grip, Hand::Right, Forearm::Low, {});
    grip.Get<FPWieldablePoses>()->m_Moves.push_back({"On Press", {{0.08f, {0, 0.01f, 0.03f}, {9, 0, 0}}, {0.28f}}, {}});
});

const Template Brush("Held paint brush", [](SceneObject& item) {
    auto& brush = AddTool<Hollwick::PaintBrushHand>(item, "On Paint");
    brush.useText = Text("Paint");
    brush.strokeSound = {"curtain"};
    auto& grip = AddGrip(item, {0.22f, -0.18f, 0.64f}, {40, -20, 10}, 0.4f);
    brush.brush = AddHeldModel(grip, "cleaning/paint_brush", {0, 0.26f, 0}, {0, 0, 180}).Get<Engine::MeshRenderer>();
    // Only the main slot is replaced, and through the brush's own material, so that a change of
    // its colour stays with this brush.
    brush.brush->OwnMaterial().slots[Engine::Material::Main] = Cloth("cream")->slots[Engine::Material::Main];
    AddHand(grip, Hand::Right, Forearm::Low, {});
    // The hand goes up to 0.14 by 0.12, is drawn down to -0.06 by 0.34, and is back by 0.55. The
    // stroke itself is thus 0.2 long and takes 0.22.
    grip.Get<FPWieldablePoses>()->m_Moves.push_back(
        {"On Paint",
         {{0.12f, {-0.04f, 0.14f, 0.06f}, {-10, 0, 0}}, {0.34f, {-0.06f, -0.06f, 0.08f}, {14, 0, 0}}, {0.55f}},
         {}});
});

const Template Rubbish("Hand with rubbish", [](SceneObject& item) {
    auto& hand = AddTool<Hollwick::TrashHand>(item, "On Drop");
    hand.dropText = Text("Drop");
    hand.binText = {"General2", "Throw it in the trash"};
    auto& grip = AddGrip(item, {0.22f, -0.17f, 0.60f}, {0, -10, 0}, 0.3f);
    // No model is chosen here; the fist is an empty point just below the grip that the tool gets
    // to work with.
    hand.fist = grip.AddChild("fist");
    hand.fist->SetLocalPosition({0, -0.02f, 0});
    AddHand(grip, Hand::Right, Forearm::Low, {});
});

const Template Greeting("Waving hand", [](SceneObject& item) {
    AddTool<Hollwick::HiHand>(item, "On Wave");
    auto& grip = AddGrip(item, {0.20f, -0.04f, 0.66f}, {0, -6, -4}, 0.3f);
    AddHeldModel(grip, "hands/right_open");
    constexpr Vec3 Left{-0.05f, 0, 0}, Right{0.05f, 0, 0}, ToLeft{0, 0, 20}, ToRight{0, 0, -20};
    // The hand is held still until 0.35, then swings left and right twice in steps of 0.22, from
    // 0.52 to 1.18, and is back by 1.45.
    grip.Get<FPWieldablePoses>()->m_Moves.push_back({"On Wave",
                                                     {{0.35f},
                                                      {0.52f, Left, ToLeft},
                                                      {0.74f, Right, ToRight},
                                                      {0.96f, Left, ToLeft},
                                                      {1.18f, Right, ToRight},
                                                      {1.45f}},
                                                     {}});
});

}  // namespace

void AddHandTools(SceneObject& player) {
    // The tools hang below the eyes and so turn with the player's view. The player must already
    // have a child named "eyes", as the result is used unchecked.
    player.Add<Trekmont::WieldableSystem::WieldablesController>().m_Hands = player.FindDeep("eyes")->AddChild("tools");
    player.Add<Trekmont::InputSystem::PlayerWieldablesInput>();
    player.Add<Hollwick::HandTools>().trashHand = Rubbish;
    player.Add<PlayerArmsLook>();
}

namespace {

// Fills the middle of the wheel. The label starts empty and is handed to the wheel, which has the
// names of the tools; it wraps, as a translated name may be too long for one line.
void AddPointer(Hollwick::HandWheelUI& wheel, SceneObject& middle) {
    auto& name = Ui::AddLabel(middle, "name", "", 25, "textOnDark");
    name.align = Engine::Align::Centre;
    name.wraps = true;
    name.Owner().Get<Engine::Rect>()->Fill(24);
    wheel.wheelItemNameText = name;
    wheel.m_DirectionArrow = WheelParts::AddArrow(middle, 40);
}

}  // namespace

void AddToolWheel(SceneObject& screen, SceneObject& hud) {
    using Lesson = Hollwick::VisualTutorialType;
    // A reference into the input component: filling it here fills the list that stays there, and
    // the loop below builds the wheel from the same one. The order of the entries is the order of
    // the slots.
    auto& tools = screen.Add<HandWheelUI_Input>().tools;
    // An entry without a template, such as the tablet or the treasure, gives the hand nothing to
    // hold from here.
    tools = {
        {HandTool::Tablet, {"General", "Tablet"}, "item-tablet", {}, Lesson::Tablet},
        {HandTool::GarageControl, {"General2", "GarageControll"}, "item-remote", Remote, Lesson::Garage},
        {HandTool::Sponge, {"General", "Sponge"}, "item-sponge", Sponge, Lesson::Cleaning},
        {HandTool::Spray, {"General3", "Insecticide"}, "item-spray", Spray, Lesson::Cleaning},
        {HandTool::PaintBrush, {"General3", "PaintBrush"}, "item-brush", Brush},
        {HandTool::Expression, {"General3", "Hi"}, "item-wave", Greeting},
        {HandTool::Treasure, {"General3", "Treasure"}, "item-compass"},
    };
    const auto [wheel, circle] = WheelParts::Add<Hollwick::HandWheelUI>(screen, hud);
    wheel.m_Hole = WheelParts::Hole / 2;
    wheel.hoverSound = {"tab"};
    wheel.iconColor = Engine::Theme::GetColour("surfaceRaised");
    // Taken from the colour set just before, so the order of the two lines matters.
    wheel.iconNormalColor = wheel.iconColor.WithAlpha(0.8f);
    for (const auto& tool : tools) {
        // The number of slots made so far is the index of the next, 0 for the tablet and 6 for the
        // treasure. The push_back below must therefore come after this.
        const auto slot =
            WheelParts::AddSlot(circle, static_cast<int>(wheel.templates.size()), static_cast<int>(tools.size()));
        auto& picture = Ui::AddIcon(slot.object, "icon", tool.icon, 88, "surfaceRaised");
        // Tool, name and pictures are stored together, so the wheel's entry at an index belongs to
        // the slot drawn for that index.
        wheel.templates.push_back({tool.tool, tool.name, slot.ground, slot.held, picture});
    }
    AddPointer(wheel, WheelParts::AddMiddle(circle));

    auto& corner = *hud.FindDeep("actions");
    ActionKeyMaker make(corner);
    auto& keys = corner.Add<Hollwick::HandToolKeys>();
    constexpr int BeforeAllElse = 1;    // a player who has taken a tool from the wheel is at work, whatever he passes
    constexpr int AfterWhatIsSeen = 5;  // but rubbish is carried to a bin
    // Using and dropping share the mouse button, and their ranks settle who gets it. Something in
    // view with a rank of 3, say, would come after a held tool but before dropping rubbish.
    keys.use = make.Add({"Use", "hand", BeforeAllElse}, KeyCode::Mouse0);
    keys.use->Owner().Add<AimingKey>();
    keys.drop = make.Add({"Use", "hand", AfterWhatIsSeen}, KeyCode::Mouse0);
    // This key and the next stand in places of their own beside the leading one, 1 and 2 along, so
    // a further key needs another place.
    keys.putAway = make.Add({"Put away", "down", ActionKeys::NeverLeads, {1, 0}}, Inputs::InputKeyType::PutAway);
    keys.wheel = make.Add({"Tools", "wheel", ActionKeys::NeverLeads, {2, 0}, ActionKeys::Hint::Always},
                          Inputs::InputKeyType::Tools);
    // Comes last, as it needs both the key and the finished wheel.
    WheelParts::OpenWith(*keys.wheel, wheel);
}

}  // namespace Velmora
