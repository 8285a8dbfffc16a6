/*
 * Turns a standing tree into one that can be felled, and builds the ring that shows where to hit
 * it. AddGatherable puts a Gatherable beside the tree's own model and hands it a template from
 * PartsOf, in which BuildParts sets up a stump and a falling top with its colliders and effects; a
 * grown tree also gets a coat of bark. Grown and young trees share this path and differ in their
 * Trunk measures, their crown and their health. The gatherables and the ring's indicator point at
 * the same TreeKind.
 */
#include "content/camp/Trees.h"

#include <cmath>
#include <map>
#include <numbers>
#include <string>

#include "content/camp/Items.h"
#include "content/data/Palette.h"
#include "content/furniture/Props.h"
#include "content/furniture/Slender.h"
#include "content/screens/HudParts.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Model.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"
#include "framework/Effects/ParticleBurst.h"
#include "framework/Events/TriggerEventHandler.h"
#include "framework/Gathering/Gatherable.h"
#include "framework/Gathering/GatherableDefinition.h"
#include "framework/Gathering/TreeChopBehaviour.h"
#include "framework/Gathering/TreeFallBehaviour.h"
#include "framework/SaveSystem/SaveableObject.h"
#include "framework/Surfaces/SurfaceIdentity.h"
#include "framework/UISystem/Gameplay/Gatherables/TreeHealthIndicatorUI.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Template;
using namespace Trekmont::ResourceGathering;

constexpr float Cut = 0.74f;  // where every grown trunk is chopped, in metres above the ground

/// All in metres, above the cut.
struct Trunk {
    std::string top;  // the model of what tips over
    float cut = Cut;
    float radius = 0.14f;
    float length = 3.6f;
    int logs = 4;
};

/// Ten pieces around the trunk.
SceneObject& AddBark(SceneObject& tree) {
    constexpr int Pieces = 10;
    constexpr float Out = 0.163f;
    auto& bark = tree.AddChild("bark");
    for (int i = 0; i < Pieces; ++i) {
        // Steps of 36 degrees, from +z towards -x: piece 0 sits at z 0.163 and piece 5 opposite it
        // at z -0.163, both at the height of the cut.
        const float angle = 2 * std::numbers::pi_v<float> * static_cast<float>(i) / Pieces;
        AddModel(bark, "tree/bark_" + std::to_string(i), {-Out * std::sin(angle), Cut, Out * std::cos(angle)});
    }
    return bark;
}

// Returns the collider and not the object, because that is what the fall behaviour takes as its
// stump.
Engine::Collider& AddStump(SceneObject& tree, const Trunk& trunk) {
    auto& stump = AddModel(tree, "tree/stump");
    // One stump model serves both kinds. A grown trunk gives a scale of 1; a young one gives 0.07
    // / 0.14 = 0.5 in thickness and 0.12 / 0.74, about 0.16, in height.
    const float thick = trunk.radius / Trunk().radius;
    stump.SetLocalScale({thick, trunk.cut / Cut, thick});
    stump.SetLayer(Engine::Layers::Wall);
    stump.Add<Trekmont::Surfaces::SurfaceIdentity>().m_Surface = "Wood";
    auto& solid = stump.Add<Engine::BoxCollider>();
    constexpr float Wide = 0.27f;  // its corners reach as far as the wood: a log behind it can be seen and aimed at
    // These are the measures of a grown stump for either kind of tree. What makes a young one
    // smaller is the scale of the object, so `trunk` must not be applied here a second time.
    solid.SetSize({Wide, Cut, Wide});
    solid.SetCentre({0, Cut / 2, 0});
    return solid;
}

void AddLeaves(SceneObject& object, const char* leaf) {
    auto& bits = object.Add<Trekmont::ParticleBurst>();
    bits.m_Mesh = Engine::Model::LoadMesh(leaf);
    bits.m_Count = 20;
    bits.m_Size = 2.6f;
    bits.m_Radius = 1;
    bits.m_Speed = 3.4f;
    bits.m_Gravity = 3;
    bits.m_Duration = 1.8f;
}
const Template Leaves("Leaves", [](auto& object) { AddLeaves(object, "woodland/leaf"); });
const Template MapleLeaves("Maple leaves", [](auto& object) { AddLeaves(object, "woodland/maple_leaf"); });

/// What tips over: solid from the last stroke on.
void AddFall(SceneObject& falling, TreeFallBehaviour& fall, const Trunk& shape) {
    falling.SetLayer(Engine::Layers::Wall);
    auto& body = falling.Add<Engine::Rigidbody>();
    body.SetMass(60);
    fall.m_FallingTree = body;
    auto& trunk = falling.Add<Engine::CapsuleCollider>();
    trunk.SetRadius(shape.radius);
    trunk.SetHeight(shape.length);
    // Measured from the cut, where the falling object has its origin: a length of 3.6 puts the
    // centre at 1.82.
    trunk.SetCentre({0, shape.length / 2 + 0.02f, 0});
    auto& crown = falling.AddChild("crown");
    crown.SetLayer(Engine::Layers::IgnoreRaycast);
    // For a grown tree the crown reaches from 2.808 to 4.0 above the cut, which makes a capsule
    // 1.192 high around 3.404. A young one gets 1.716 to 2.6.
    const float from = 0.78f * shape.length, to = shape.length + 0.4f;  // a rock may meet it well below its top
    auto& reach = crown.Add<Engine::CapsuleCollider>();
    // A trigger only reports what it meets and holds nothing up; the trunk's capsule is what
    // lands.
    reach.SetTrigger(true);
    reach.SetRadius(0.2f);
    reach.SetHeight(to - from);
    reach.SetCentre({0, (from + to) / 2, 0});
    fall.m_ImpactTrigger = crown.Add<Trekmont::TriggerEventHandler>();
    fall.m_LogsGroundOffset = 0.25f;
    fall.m_TreeImpactLogsForce = 1;
}

// Needs the stump, the falling body and the crown's trigger all in place, since the fall behaviour
// refers to each of them.
void BuildParts(SceneObject& object, const Trunk& trunk) {
    auto& fall = object.Add<TreeFallBehaviour>();
    fall.m_TreeStump = AddStump(object, trunk);
    auto& falling = object.AddChild("falling");
    // The origin of what falls lies at the cut, so that it tips there and not at the ground. The
    // model is moved down by the same amount, which leaves it exactly where it stood.
    falling.SetLocalPosition({0, trunk.cut, 0});
    AddModel(falling, trunk.top, {0, -trunk.cut, 0});
    AddFall(falling, fall, trunk);
    fall.m_LogCount = trunk.logs;
    // Picked by the start of the model's name, so a new kind of maple needs that prefix to shed
    // the right leaves.
    fall.m_TreeImpactFX = trunk.top.starts_with("tree/maple") ? MapleLeaves : Leaves;
    fall.m_LogItem = Items::IdOf("Log");
    fall.m_TreeFallAudio = {"tree_creak"};
    fall.m_TreeImpactAudio = {"tree_fall"};
    fall.m_CameraShake = {.Radius = 16,
                          .Settings = {.PositionAmplitude = {0.03f, 0.05f, 0},
                                       .RotationAmplitude = {0.8f, 0.4f, 0.8f},
                                       .Duration = 0.6f,
                                       .Speed = 18}};
}

/// The tree in its parts, as it is from the first stroke on.
const Template& PartsOf(const std::string& model, bool isYoung) {
    // Each model's template is built once and shared by all its trees. The key is the model alone,
    // so one name must not be used for both a young and a grown tree: the second would get the
    // parts of the first. References into a map stay valid as it grows, so the one returned can be
    // kept.
    static std::map<std::string, Template> known;
    // Captured by value, since the function may run long after the arguments of PartsOf are gone.
    const auto build = [model, isYoung](SceneObject& object) {
        if (isYoung)
            return BuildParts(object, {.top = model, .cut = 0.12f, .radius = 0.07f, .length = 2.2f, .logs = 1});
        // A young tree has no bark to chop away and tips over as its whole model. A grown one has
        // a separate model for the part above the cut, named with "_top".
        object.Add<TreeChopBehaviour>().m_ChoppingSegmentsRoot = AddBark(object);
        BuildParts(object, {.top = model + "_top"});
    };
    // "tree/maple" is named "maple in parts". Without a slash, find gives npos, npos + 1 wraps to
    // 0, and the whole name is used.
    return known.try_emplace(model, model.substr(model.find('/') + 1) + " in parts", build).first->second;
}

Gatherable& AddGatherable(SceneObject& tree, std::string_view model, bool isYoung) {
    auto& gatherable = tree.Add<Gatherable>();
    gatherable.m_Definition = &TreeKind;
    // The look of the untouched tree. The renderer has to be on the object before this is called.
    gatherable.m_BaseVisuals = tree.Get<Engine::MeshRenderer>();
    gatherable.m_RiggedTemplate = PartsOf(std::string(model), isYoung);
    gatherable.m_GatherOffset = {0, Cut, 0};
    gatherable.m_GatherRadius = 0.13f;
    tree.Add<Trekmont::SaveableObject>().dontDestroy = true;
    return gatherable;
}

SceneObject& AddSolidCrown(SceneObject& tree) {
    auto& crown = tree.AddChild("crown");
    crown.SetLayer(Engine::Layers::IgnoreRaycast);  // the player looks past its corners, where there are no leaves
    return crown;
}

}  // namespace

// Defined after the functions that point to it, which works because the header declares it and
// they take only its address.
const GatherableDefinition TreeKind{"Tree", "Tree text", "item-log"};

void MakeFellable(SceneObject& tree, std::string_view model) {
    constexpr float Heads = 1.9f;
    AddGatherable(tree, model, false).m_Crown = AddCrown(tree, Heads);
}
void MakeYoungCrownSolid(SceneObject& tree) {
    auto& room = AddSolidCrown(tree).Add<Engine::BoxCollider>();  // too steep for a head to push in from below
    room.SetSize({1.4f, 1.9f, 1.4f});
    room.SetCentre({0, 2.3f, 0});
}
void MakeLowLeavesSolid(SceneObject& tree, float radius) {
    // The leaves are taken to reach from the ground to the top of the model: a tree 3 metres high
    // gets a capsule of height 3 around 1.5. The mesh must be loaded by now, as its bounds are
    // read at once.
    const float high = tree.Get<Engine::MeshRenderer>()->mesh->bounds.max.y;
    auto& room = AddSolidCrown(tree).Add<Engine::CapsuleCollider>();
    room.SetRadius(radius);
    room.SetHeight(high);
    room.SetCentre({0, high / 2, 0});
}
void MakeYoungFellable(SceneObject& tree, std::string_view model) {
    // Health starts full at 3 * 15 = 45, so three strokes that take 15 each bring it to zero.
    constexpr float Strokes = 3, Stroke = 15;
    auto& young = AddGatherable(tree, model, true);
    // Looked up and not made here, so MakeYoungCrownSolid or MakeLowLeavesSolid has to come first:
    // they add the child of that name.
    young.m_Crown = tree.Find("crown");
    young.m_MaxHealth = young.m_InitialHealth = Strokes * Stroke;
}

namespace {

/// What it is and what it gives. The player aims at the trunk, above or below the ring: beside it nothing is covered.
Engine::Rect& AddCaption(SceneObject& ring, const GatherableDefinition& kind) {
    using Engine::Ui;
    auto& caption = Ui::Row(ring, "caption", 10);
    caption.Get<Engine::Rect>()->Sized(0, 54);
    caption.Get<Engine::Stack>()->Padding(12).fits = true;
    caption.Add<Engine::Box>().style = HudBox("hud");
    Ui::AddIcon(caption, "icon", kind.m_Icon, 34, "textOnDark");
    auto& lines = Ui::Column(caption, "lines", 0);
    lines.Get<Engine::Stack>()->fits = true;
    Ui::AddLabel(lines, "name", {"General1", kind.m_GatherableName}, 17, "textOnDark");
    Ui::AddLabel(lines, "description", {"General1", kind.m_Description}, 14, "textOnDarkMuted", false);
    return *caption.Get<Engine::Rect>();
}

}  // namespace

void AddTreeRing(SceneObject& page) {
    using Engine::Theme;
    auto& object = Engine::Ui::AddObject(page, "tree ring");
    object.SetSiblingIndex(0);  // no button is ever below it
    auto& caption = AddCaption(object, TreeKind);
    auto& ring = object.Add<Engine::Ring>();
    ring.takesPointer = false;
    ring.width = 9;
    ring.track = Theme::GetColour("surfaceDark");
    // The indicator sits on the page, while the group it fades sits on the ring's own object. The
    // caption is a child of that object, so ring and text come and go together.
    auto& indicator = page.Add<Trekmont::UISystem::TreeHealthIndicatorUI>();
    indicator.m_Ring = ring;
    indicator.m_Caption = caption;
    indicator.m_CanvasGroup = object.Add<Engine::CanvasGroup>();
    // Starts unseen and lets the pointer through, so that it is not in the way before the
    // indicator first shows it.
    indicator.m_CanvasGroup->alpha = 0;
    indicator.m_CanvasGroup->blocksPointer = false;
    indicator.m_ItemsToShowOn = {Items::IdOf("Axe")};
    indicator.m_TreeDefinition = &TreeKind;
    indicator.m_AlphaLerpSpeed = 20;  // as fast as the panel beside things
    indicator.m_HealthColorGradient.keys = {{0, Theme::GetColour("dangerOnDark")},
                                            {0.5f, Theme::GetColour("accent")},
                                            {1, Theme::GetColour("positiveOnDark")}};
}

}  // namespace Velmora
