/*
 * Switches between the player's view and a second camera that frames a person talking or the front
 * of a house. Both kinds of shot place that camera through Show, and afterwards `shown` tells them
 * apart: it holds a position only for a person. OnLateFrame looks after the objects that are
 * hidden for the shot, and draws them again once they are no longer in the way or the camera is
 * off.
 */
#include "legacy/Game/People/PlayerCamChange.h"

#include <algorithm>
#include <cmath>

#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/Localisation.h"
#include "engine/ui/Canvas.h"
#include "framework/_Core/Player.h"

namespace Hollwick {

using Engine::Vec3;

namespace {

/// Including the sign over his head.
void Draw(const Engine::SceneObject& person, bool value) {
    for (auto* part : person.GetAllInChildren<Engine::MeshRenderer>(Engine::Inactive::Include)) part->SetEnabled(value);
    for (auto* sign : person.GetAllInChildren<Engine::Canvas>(Engine::Inactive::Include)) sign->SetEnabled(value);
}

}  // namespace

Engine::SceneObject& PlayerCamChange::Eyes() const {
    return normalCamera ? normalCamera->Owner() : *Trekmont::Player::LocalPlayer()->ViewTransform();
}

void PlayerCamChange::ActivePeopleTalkCam(Engine::SceneObject& peopleTransform) {
    constexpr float EyeHeight = 1.46f, Away = 2.1f, Aside = 19, FromWalls = 0.25f;
    using namespace Engine::Layers;
    const Vec3 face = peopleTransform.Position() + Vec3(0, EyeHeight, 0);
    // The layer of people is left out, or the sweep, which starts at his own face, could be
    // stopped by the person himself.
    const auto solid = Engine::RaycastLayers & ~Engine::MaskOf(Player, People);
    float away = 0;
    Vec3 way{0};
    for (const float turn : {0, 25, -25, 50, -50}) {  // as directly in front of him as there is room
        const Vec3 tried = peopleTransform.Rotation() * Engine::FromEuler({0, turn, 0}) * Engine::Forward;
        const auto wall = Engine::Physics::SphereCast(face, FromWalls, tried, Away, solid);
        const float room = wall ? wall->distance : Away;
        // Only more room replaces an earlier direction, so the order of the turns decides ties.
        // With 1 m free at 0 degrees and the full 2.1 m at both 25 and -25, the camera goes to 25.
        if (room <= away) continue;
        away = room;
        way = tried;
    }

    peopleTransform.SetRotation(Engine::LookRotation(way));  // faces the camera even if that had to move aside
    shown = peopleTransform.Position();
    Show(face + way * away, -way, Aside);
}

void PlayerCamChange::ActiveHouseCam(const Engine::SceneObject& plot) {
    constexpr Vec3 From{0, 3.4f, 7}, Front{0, 2.2f, 0};
    constexpr float Aside = 12, HalfView = 1.5f;
    const Vec3 from = plot.PointToWorld(From), way = plot.Rotation() * (Front - From);
    // Without a position OnLateFrame takes the shot for one of a house, and keeps the trees hidden
    // until it ends.
    shown.reset();
    Show(from, way, Aside);
    const auto crowns = Engine::Physics::SphereCastAll(from, HalfView, Engine::Normalized(way), glm::length(way),
                                                       Engine::MaskOf(Engine::Layers::TransparentFx));
    for (const auto& crown : crowns) {
        // The collider that was hit belongs to a child of the tree, so its parent is hidden to
        // remove the whole tree.
        auto& tree = *crown.object->Parent();
        Draw(tree, false);
        unseen.emplace_back(tree);
    }
}

void PlayerCamChange::Show(Vec3 from, Vec3 way, float aside) {
    const float turn = Engine::Localisation::Selected().rightToLeft ? -aside : aside;
    auto& view = peopleTalkCamera->Owner();
    // The turn stands on the left of the product, so it goes round the world's vertical axis and
    // leaves the horizon level even when the camera looks down at a house.
    view.SetPose(from, Engine::FromEuler({0, turn, 0}) * Engine::LookRotation(way));
    view.SetActive(true);
}

bool PlayerCamChange::IsShowing() const { return peopleTalkCamera->Owner().IsActive(); }

bool PlayerCamChange::IsInTheWay(Vec3 place) const {
    constexpr float Behind = 0.4f, Least = 0.45f, Widening = 0.7f;
    if (!IsShowing() || !shown) return false;
    const Vec3 from = peopleTalkCamera->Owner().Position(), to = *shown - from, away = place - from;
    const float far = glm::length(Engine::Vec2(to.x, to.z));
    // Distances on the ground along the line of sight and across it; height doesn't count. With
    // the speaker 2.1 m away, somebody 1 m ahead is in the way if he is less than 0.45 + 0.7 =
    // 1.15 m to the side. The speaker himself is at 2.1, beyond the limit of 1.7, and stays
    // visible.
    const float ahead = (away.x * to.x + away.z * to.z) / far, aside = std::abs(away.x * to.z - away.z * to.x) / far;
    return ahead > -Behind && ahead < far - Behind && aside < Least + Widening * std::max(ahead, 0.0f);
}

void PlayerCamChange::OnLateFrame() {
    constexpr float Near = 2.5f;
    const bool showsHouse = IsShowing() && !shown;
    // Runs even when the camera is off, because closing it only deactivates its object: what was
    // hidden is drawn again here, in the next late frame.
    std::erase_if(unseen, [&](const auto& each) {
        if (each && (showsHouse || IsInTheWay(each->Position()))) return false;
        if (each) Draw(*each, true);
        return true;
    });
    if (!IsShowing()) return;
    const Vec3 from = peopleTalkCamera->Owner().Position();
    for (const auto* body : Engine::Physics::OverlapSphere(from, Near, Engine::MaskOf(Engine::Layers::People))) {
        auto& person = body->Owner();
        // Whoever is already listed is skipped, so he isn't added again in each frame.
        if (!IsInTheWay(person.Position()) || std::ranges::count(unseen, &person)) continue;
        Draw(person, false);
        unseen.emplace_back(person);
    }
}

void PlayerCamChange::ClosePeopleTalkCam() { peopleTalkCamera->Owner().SetActive(false); }

void PlayerCamChange::OpenNormalCamera() {
    if (fightCamera) fightCamera->Owner().SetActive(false);
    Eyes().SetActive(true);
}

void PlayerCamChange::CloseMainCameraSystem() { Eyes().SetActive(false); }

void PlayerCamChange::ActiveMainCameraSystem() {
    ClosePeopleTalkCam();
    Eyes().SetActive(true);
}

}  // namespace Hollwick
