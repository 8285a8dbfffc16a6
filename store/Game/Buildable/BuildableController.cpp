/*
 * Moves one held piece of furniture from StartBuildMove until it is placed, carried off or handed
 * over. Fixed steps derive a goal from the player's look and test it, frames glide the piece
 * towards that goal, and the button handlers turn the piece or end the move. The goal is kept
 * apart from the present pose: buildObjectMovePosition and aim say where the piece will stand, and
 * Settle brings it there before loose things are pushed out of its way. An empty buildableObject
 * means that nothing is being moved.
 */
#include "store/Game/Buildable/BuildableController.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <limits>

#include "engine/core/Bounds.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "engine/scene/Tween.h"
#include "framework/Input/KeyboardEvents.h"
#include "store/Game/Buildable/BuildableGround.h"
#include "store/Game/Buildable/MaterialChangerHWK.h"
#include "store/Game/Buildable/PlaceFinder.h"
#include "store/Game/Buildable/PlaceValidator.h"
#include "store/Game/Buildable/Placeable.h"
#include "store/Game/Carryable/Carryable.h"
#include "store/UI/Refusal.h"

namespace Velmora::Game {

using Engine::Tween;
using Engine::Vec3;
using Trekmont::Focus;
using Trekmont::KeyboardEvents;

// The buttons are also heard while nothing is moved, so each handler has to check for a held piece
// itself.
void BuildableController::OnEnable() {
    WhileEnabled(KeyboardEvents::PlaceablePlaceButtonClickEvent, this, &BuildableController::PlaceWhereAimed);
    WhileEnabled(KeyboardEvents::PlaceableStartCarryButtonClickEvent, this, &BuildableController::ActiveCarryMode);
    WhileEnabled(KeyboardEvents::PlaceableRotateButtonClickEvent, this, &BuildableController::RotateButtonClick);
    WhileEnabled(KeyboardEvents::PlaceableCancelButtonClickEvent, this, &BuildableController::CancelButtonClick);
}

namespace {

/// Rounded to a right angle, so that furniture is parallel to the walls.
float TowardsViewer(const Engine::SceneObject& view) {
    // A look along (0.6, 0, 0.8) gives back = (-0.6, 0, -0.8), which is about -143 degrees;
    // divided by 90 that is -1.59, rounded to -2, so the piece gets -180.
    constexpr float Quarter = 90;
    const Vec3 back = -view.Forward();
    return std::round(glm::degrees(std::atan2(back.x, back.z)) / Quarter) * Quarter;
}

/// A point one metre in front of the viewer's eyes, which changes as he turns and walks.
Vec3 PointAhead(const Engine::SceneObject& view) { return view.Position() + view.Forward(); }

}  // namespace

bool BuildableController::IsMoving() const { return buildableObject && !Focus::IsPaused(); }

// For 0.3 seconds after a move begins, the press that took hold of the piece can't also end the
// move. True implies a held piece, so callers may use buildableObject without another test.
bool BuildableController::CanInput() const {
    constexpr float Pause = 0.3f;
    return IsMoving() && Engine::Time::Now() - F_ButtonLastDowntime >= Pause;
}

void BuildableController::StartBuildMove(Placeable& placeable) {
    constexpr float Step = 15, Imprecision = 0.01f;
    auto& object = placeable.Owner();
    F_ButtonLastDowntime = Engine::Time::Now();
    buildableObject = placeable;
    isNotBuildable = true;  // until a place was looked at
    refusal = PlaceValidator::NotHere;
    buildObjectMovePosition = object.Position();
    // Rounds down to a step of 15 degrees. The small addition absorbs float error: 44.995 becomes
    // 45 and not 30, while 50 also becomes 45.
    const float heading = std::floor((object.LocalEuler().y + Imprecision) / Step) * Step;
    const auto* view = Character() ? Character()->ViewTransform() : nullptr;
    const bool isNew = view && !placeable.HasLastPosition();
    TurnTo(Engine::FromEuler({0, isNew ? TowardsViewer(*view) : heading, 0}));
    beginning = {};
    // Must follow TurnTo, which sets aim: ReasonAgainst later compares aim with this copy exactly
    // to learn whether the piece is still turned as at the start.
    if (view && placeable.HasLastPosition()) beginning = {PointAhead(*view), aim};
    OnPlaceableObjectMoveStart(placeable);
    focus = Focus::Take(Focus::Mode::Buildable);
}

// Sets aim to the final rotation at once while the visible turn takes 0.1 seconds, so tests and
// further turns needn't wait for it. The earlier turn is stopped first, or two would write to the
// same object.
void BuildableController::TurnTo(Engine::Quat rotation) {
    StopTurn();
    aim = rotation;
    Tween::RotateLocal(buildableObject->Owner(), rotation, 0.1f).SetId(InstanceId());
}

void BuildableController::StopTurn() { Tween::Kill(Tween::Id(InstanceId())); }

// --- looking for a place --------------------------------------------------------------------------------------

void BuildableController::OnFixedStep() {
    if (!IsMoving() || !Character() || !Character()->ViewTransform()) return;
    // While the player hasn't looked away, the goal stays but is still tested. When the look finds
    // no place, the last goal, colour and refusal remain.
    if (!StaysWhereItStood() && !FollowLook()) return;
    CheckPlacement();
}

bool BuildableController::StaysWhereItStood() {
    // At one metre ahead, 5 cm is a turn of the head by about 3 degrees, or a step of that length.
    // Once passed, the beginning is gone for the rest of this move.
    constexpr float Elsewhere = 0.05f;
    if (beginning && glm::distance(PointAhead(*Character()->ViewTransform()), beginning->look) > Elsewhere)
        beginning = {};
    return beginning.has_value();
}

bool BuildableController::FollowLook() {
    constexpr float Down = 0.3f;  // points at the floor a few steps away
    const auto& view = *Character()->ViewTransform();
    const PlaceFinder finder{*buildableObject, aim, view.Position(), rayDistance, placeableMask};
    auto place = finder.Find(view.Forward());
    // Once the piece comes along, it keeps doing so until the look itself finds a place; otherwise
    // it would stop as soon as it was back in sight.
    comesAlong = !place && (comesAlong || IsOutOfSight(view.Forward()));
    // Uses the controller's own forward and not the look. With a level forward and eyes 1.6 m up,
    // the ray meets the floor about 5.3 m away, within the default rayDistance.
    if (comesAlong) place = finder.Find(Engine::Normalized(Owner().Forward() - Engine::Up * Down));
    isHidden = place && place->isHidden;
    if (!place) return false;
    const auto& hit = place->hit;
    if (lastRayHitTransform != hit.object) buildableGround = hit.object->Get<BuildableGround>();
    lastRayHitTransform = hit.object;
    AimAt(hit);
    return true;
}

/// A player who looks at the sky still knows where he left it.
bool BuildableController::IsOutOfSight(Vec3 look) const {
    constexpr float Sky = 0.25f, HalfPicture = 30;
    const Vec3 way = buildObjectMovePosition - Character()->ViewTransform()->Position();
    // Seen means less than 30 degrees off the look and nearer than rayDistance. If it isn't seen,
    // it is fetched only when the look rises less than about 14 degrees above level (y below
    // 0.25).
    const bool isSeen = Engine::Angle(look, way) < HalfPicture && glm::length(way) < rayDistance;
    return !isSeen && look.y < Sky;
}

void BuildableController::AimAt(const Engine::RayHit& hit) {
    const auto& moved = *buildableObject;
    const auto face = [this](Engine::Quat rotation) {
        // Opposite quaternions are the same rotation, hence the absolute value. Differences under
        // about 1.6 degrees are ignored, so the turn isn't restarted at each step. Larger ones,
        // such as from the rotate button, are turned back here.
        if (std::abs(glm::dot(aim, rotation)) < 0.9999f) TurnTo(rotation);
    };
    if (moved.snapToPivotSystem && buildableGround && buildableGround->snapToThisPivot) {
        const auto& place = buildableGround->Owner();
        buildObjectMovePosition = place.Position();
        return face(place.Rotation());
    }
    Vec3 target = hit.point;
    // With gridSize 0.5, x = 1.3 becomes 2.6 cells, rounds to 3 and gives 1.5. Height stays as
    // hit. gridSize must not be 0 here.
    if (moved.gridSystem) {
        target.x = std::nearbyint(target.x / moved.gridSize) * moved.gridSize;
        target.z = std::nearbyint(target.z / moved.gridSize) * moved.gridSize;
    }
    buildObjectMovePosition = target;
    if (PlaceFinder::IsUpright(hit) && moved.HangsOnWalls()) face(Engine::LookRotation(hit.normal));
}

bool BuildableController::CheckPlacement() {
    refusal = ReasonAgainst();
    if (refusal) buildableObject->ActiveRedHologram();
    else buildableObject->ActiveGreenHologram();
    return !refusal;
}

// Changes nothing and colours nothing, so PutDown can ask without CheckPlacement.
const char* BuildableController::ReasonAgainst() const {
    const PlaceValidator judge{.piece = *buildableObject,
                               .below = lastRayHitTransform.Get(),
                               .ground = buildableGround.Get(),
                               .obstacles = obstacleMask,
                               .isHidden = isHidden,
                               .stoodHere = beginning.has_value(),
                               .stoodSo = beginning && beginning->aim == aim};
    return judge.ReasonAgainst();
}

void BuildableController::OnFrame() {
    if (!IsMoving()) return;
    auto& object = buildableObject->Owner();
    const Vec3 now = object.Position();
    // At moveSpeed 15 and 60 frames a second, each frame covers a quarter of the remaining way.
    // The upper limit keeps a frame longer than 1/15 second from overshooting the goal.
    const float step = std::clamp(moveSpeed * Engine::Time::Delta(), 0.0f, 1.0f);
    object.SetPosition(now + (buildObjectMovePosition - now) * step);
    KeepViewClear();
}

void BuildableController::KeepViewClear() const {
    constexpr float Near = 0.6f, Faint = 0.2f;
    const auto* view = Character() ? Character()->ViewTransform() : nullptr;
    auto* look = buildableObject->Owner().Get<MaterialChangerHWK>();
    if (!view || !look) return;
    const Vec3 eye = view->Position(), place = buildableObject->Owner().Position();
    // The clamped eye is the nearest point of the box; for an eye inside, it is the eye itself, so
    // the distance is 0.
    const auto to = [eye](const Engine::Bounds& part) {
        return glm::distance(eye, glm::clamp(eye, part.min, part.max));
    };
    Engine::Bounds space{place, place};  // includes the gaps between its parts
    float free = Near;                   // metres to the nearest part; inside one, nothing else would be visible
    for (const auto& box : buildableObject->BoxColliders()) {
        if (!box) continue;
        space.Include(box->WorldBounds());
        free = std::min(free, to(box->WorldBounds()));
    }
    const float reach = std::max(Near, space.Size().y / 2);  // any nearer, and it fills the picture
    const float share = std::min(to(space) / reach, 1.0f);
    // For a piece 2 m high whose nearest part is 0.5 m away, reach is 1 and share 0.5, so the
    // result is a quarter of the way from 0.17 to 1, about 0.38. Inside a part it is 0.
    look->FadeEffect(glm::mix(Faint * free / Near, 1.0f, share * share));
}

// --- buttons --------------------------------------------------------------------------------------------------

void BuildableController::PlaceWhereAimed() {
    if (!buildableObject) return;
    // Goes to the goal before the test, so that the piece is judged where it will stand and not on
    // its way there. If refused, it stays held.
    Settle();
    if (!CheckPlacement()) return;
    PushAside(PlaceValidator::GivesWay);
    Place();
}

/// Ends the gliding and turning at once.
void BuildableController::Settle() {
    StopTurn();
    buildableObject->Owner().SetPose(buildObjectMovePosition, aim);
}

// The piece is told first, then buildableObject is emptied, so listeners of OnPlaced already find
// nothing being moved. The focus is given up only after them.
void BuildableController::Place() {
    if (!buildableObject) return;
    Settle();
    buildableObject->OnPlace();
    buildableObject = nullptr;
    OnPlaced();
    focus = {};
    placeSound.Play2D();
    F_ButtonLastDowntime = Engine::Time::Now();
}

void BuildableController::PlaceMode_PlaceButtonClick() {
    if (CanInput() && buildableObject->CanPlace()) Place();
}

void BuildableController::ActiveCarryMode() {
    if (!CanInput() || !buildableObject->carryable) return;
    if (const auto* full = buildableObject->WhyNotCarried()) return UI::Refusal::Say(full);
    // LetGo empties buildableObject, so the piece is reached through the reference it returns.
    LetGo().carryable->Carry(*Character());
    OnPlaceableCancel();
    focus = {};
    F_ButtonLastDowntime = Engine::Time::Now();
}

void BuildableController::HandOver() {
    if (!buildableObject) return;
    LetGo();
    OnPlaceableCancel();
    focus = {};
}

// Needs a held piece. Raises no event and keeps the focus; both are left to the caller.
Placeable& BuildableController::LetGo() {
    auto& placeable = *buildableObject;
    StopTurn();
    buildableObject = nullptr;
    placeable.PlaceableCancel();
    placeable.ForgetLastPosition();
    return placeable;
}

void BuildableController::RotateButtonClick() {
    // Builds on aim and not on the visible rotation, so three quick presses add up to 45 degrees
    // even while the first turn is running.
    if (buildableObject) TurnTo(aim * Engine::FromEuler({0, rotateDegreeY, 0}));
}

void BuildableController::CancelButtonClick() {
    // A new piece has no old place, so the button does nothing for it.
    if (!CanInput() || !buildableObject->HasLastPosition()) return;
    PutBack(buildableObject->LastPlacedPosition(), buildableObject->LastPlacedEuler());
}

void BuildableController::PutBack(Vec3 place, Vec3 euler) {
    buildObjectMovePosition = place;
    aim = Engine::FromEuler(euler);
    Settle();
    // No test here: loose things of practically any mass give way. Settle comes first because
    // PushAside reads the boxes where they are now.
    PushAside(std::numeric_limits<float>::max());
    Place();
}

/// Things that lie where the piece will stand would be buried under it.
void BuildableController::PushAside(float lighterThan) const {
    for (const auto& box : buildableObject->BoxColliders()) {
        if (!box) continue;
        const auto& part = box->Owner();
        // OverlapBox takes half the size, hence the 0.5.
        const Vec3 half = box->Size() * part.WorldScale() * 0.5f;
        for (const auto* thing : Engine::Physics::OverlapBox(part.PointToWorld(box->Centre()), half, part.Rotation())) {
            const auto* body = thing->AttachedBody();
            const bool isLoose = body && !body->IsKinematic() && body->Constraints() == Engine::FreezeNone;
            if (isLoose && body->Mass() < lighterThan) PutBeside(*thing, *box);
        }
    }
}

void BuildableController::PutBeside(const Engine::Collider& thing, const Engine::BoxCollider& box) const {
    constexpr float Gap = 0.02f;
    const auto& part = box.Owner();
    const auto& body = *thing.AttachedBody();
    const auto bounds = thing.WorldBounds();
    const Vec3 half = bounds.Size() * 0.5f, middle = bounds.Centre();
    const auto wayOut = [&](Vec3 side) {
        const Vec3 out = part.Rotation() * side;
        const float apart =
            glm::dot(box.Size() * part.WorldScale() * 0.5f, glm::abs(side)) + glm::dot(half, glm::abs(out)) + Gap;
        // For a box 1 m wide and a thing 0.2 m wide, 0.3 m right of its centre, apart is 0.5 + 0.1
        // + 0.02 = 0.62: 0.32 m to the right, or 0.92 m to the left. Never negative, so nothing is
        // drawn inwards.
        return out * std::max(apart - glm::dot(middle - part.PointToWorld(box.Centre()), out), 0.0f);
    };
    const auto isFree = [&](Vec3 way) {
        // Raised, so that the floor under the thing doesn't count as an obstacle. The thing's own
        // colliders don't count either.
        const auto there = Engine::Physics::OverlapBox(middle + way + Vec3(0, PlaceValidator::AboveGround, 0), half,
                                                       Engine::NoRotation, obstacleMask);
        return std::ranges::all_of(there, [&](const auto* other) { return other->AttachedBody() == &body; });
    };
    std::array ways{wayOut(Engine::Forward), wayOut(-Engine::Forward), wayOut(Engine::Right), wayOut(-Engine::Right)};
    std::ranges::sort(ways, {}, [](Vec3 way) { return glm::length(way); });
    const auto free = std::ranges::find_if(ways, isFree);
    auto& object = body.Owner();
    object.SetPosition(object.Position() + (free == ways.end() ? wayOut(Engine::Up) : *free));
}

// --- saving ---------------------------------------------------------------------------------------------------

Engine::ValueList BuildableController::SaveMembers() {
    // Either empty or exactly position and rotation, in the order in which PutDown reads them.
    if (!buildableObject || !buildableObject->HasLastPosition()) return {};
    return {buildableObject->LastPlacedPosition(), buildableObject->LastPlacedEuler()};
}

void BuildableController::LoadMembers(const Engine::ValueList& members) { cameFrom = members; }

void BuildableController::PutDown(Placeable& placeable) {
    const auto& object = placeable.Owner();
    // Read before StartMove, since StartBuildMove rounds the heading; aim then gets the exact
    // rotation back.
    const auto turned = object.Rotation();
    placeable.StartMove(false);  // picks up what stands on it
    aim = turned;
    beginning = {};  // this was only a place along the way
    const auto below = Engine::Physics::Raycast(object.Position() + Engine::Up * 0.1f, -Engine::Up, 1, placeableMask);
    buildableGround = below ? below->object->Get<BuildableGround>() : nullptr;
    // Without a saved old place, the piece is placed here even if there is a reason against it.
    if (ReasonAgainst() && cameFrom.size() == 2) return PutBack(cameFrom[0].As<Vec3>(), cameFrom[1].As<Vec3>());
    Place();
}

}  // namespace Velmora::Game
