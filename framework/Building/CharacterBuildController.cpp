/*
 * Keeps one copy of the chosen template in hand and, after each view update, moves it to a socket
 * or over the ground and works out whether it may stand there. The verdict is kept in
 * m_PlacementAllowed and m_PlacementProblem, and PlaceObject relies on it without testing again.
 * Placing makes a new object from the template at the copy's pose and destroys the copy; a
 * socket-based piece then gets a fresh copy at once, while a free one ends building. The private
 * placement helpers use m_Buildable unchecked, so they may run only while a copy exists.
 */
#include "framework/Building/CharacterBuildController.h"

#include <algorithm>
#include <utility>

#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "framework/Audio/IAudioPlayer.h"
#include "framework/Building/Buildable.h"
#include "framework/Building/FreeBuildablePreview.h"
#include "framework/Building/PlaceableDatabase.h"
#include "framework/Building/Placeables/StorageStation.h"
#include "framework/Building/PlacementFinder.h"
#include "framework/Building/Socket.h"
#include "framework/Building/StructureManager.h"
#include "framework/Building/StructurePreview.h"
#include "framework/Camera/CameraShakeHandler.h"
#include "framework/Camera/ICameraEffectsHandler.h"
#include "framework/Camera/ILookHandler.h"
#include "framework/Interaction/Interactable.h"
#include "framework/SaveSystem/SaveableObject.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "legacy/Utility/OutlinableZumo.h"

namespace Trekmont::BuildingSystem {

using Engine::Template;
using Engine::Vec3;

namespace {

// Entries of the table of short texts.
constexpr const char *JoinsOthers = "JoinsOthers", *InTheWay = "InTheWay", *NoRoomAbove = "NoRoomAbove";

}  // namespace

// Placement hangs on the view update and not on a frame callback, so the copy is set by the view
// the character has just taken.
void CharacterBuildController::OnInitialized() {
    Module<ILookHandler>().onPostViewUpdate.Add(this, &CharacterBuildController::UpdateObjectPlacement);
}

// --- the piece in hand ----------------------------------------------------------------------------------------

Placeable* CharacterBuildController::CurrentPlaceable() const { return m_Buildable.Get(); }

// With no copy in hand the answer is Free, so the mode of a piece has to be read while its copy
// still exists.
BuildableType CharacterBuildController::BuildingMode() const {
    return m_Buildable ? m_Buildable->m_BuildableType : BuildableType::Free;
}

void CharacterBuildController::StartBuilding(const Template* placeable) {
    if (!placeable) return;
    SetPlaceable(placeable);
    onBuildingStart();
}

void CharacterBuildController::EndBuilding() {
    SetPlaceable(nullptr);
    onBuildingEnd();
}

void CharacterBuildController::SetPlaceable(const Template* placeable) {
    // Choosing the same template again leaves the copy alone and raises no event. Otherwise the
    // old copy goes first, and listeners hear of the change when the new one is ready, or get null
    // when building stops.
    if (placeable == m_PlaceableTemplate) return;
    ResetInfo();
    if (placeable) CreatePlaceable(*placeable);
    onObjectChanged(m_Buildable.Get());
}

void CharacterBuildController::CreatePlaceable(const Template& piece) {
    constexpr Vec3 OutOfSight{10000};
    m_PlaceableTemplate = &piece;
    // The copy is made far away and comes to its real place at the next view update, so it isn't
    // seen at a wrong spot in between.
    auto& object = piece.Make(OutOfSight);
    m_Buildable = object.Get<Buildable>();
    m_Buildable->SetActivationState(BuildableActivationState::Disabled, true);
    // The copy isn't part of the world yet, so it must not be kept among the objects that are
    // saved.
    if (auto* saved = object.Get<SaveableObject>()) saved->UnRegisterSaveable();
    m_Socket = nullptr;
    // Nothing may be placed until an update has judged the new copy. Until then there is no reason
    // to tell either, and Refuse plays its sound without a message.
    m_PlacementAllowed = false;
    m_PlacementProblem = nullptr;
}

void CharacterBuildController::ResetInfo() {
    if (m_Buildable) m_Buildable->Owner().Destroy();
    m_Buildable = nullptr;
    m_PlaceableTemplate = nullptr;
}

void CharacterBuildController::SelectNextPlaceable(bool next) {
    if (BuildingMode() != BuildableType::SocketBased) return;
    constexpr auto* Pieces = PlaceableDatabase::k_CustomBuildingCategoryName;
    const auto* category = PlaceableDatabase::GetCategory(Pieces);
    if (!category || category->Placeables.empty()) return;
    const int count = static_cast<int>(category->Placeables.size());
    // A negative index counts as the first entry. Adding count - 1 steps back without going below
    // zero: with 5 pieces, going back from 0 gives (0 + 4) % 5 = 4, and going on from 4 gives (4 +
    // 1) % 5 = 0.
    const int index = std::max(PlaceableDatabase::GetIndexInCategory(m_Buildable->m_PlaceableId, Pieces), 0);
    SetPlaceable(category->Placeables[static_cast<std::size_t>((index + (next ? 1 : count - 1)) % count)]);
}

void CharacterBuildController::RotateObject(float rotationDelta) {
    // A snapped piece ignores the turn, since its socket decides how it stands. The offset isn't
    // reset with the copy, so the next free piece starts out turned the same way.
    if (CanRotate()) m_RotationOffset += m_RotationSpeed * rotationDelta;
}

// --- where it goes --------------------------------------------------------------------------------------------

void CharacterBuildController::UpdateObjectPlacement() {
    if (!m_Buildable) return;
    const PlacementFinder finder{*this, *m_Buildable};
    // A socket takes precedence over the ground. While one is held, m_Surface keeps its value from
    // an earlier update, so the checks must test m_Socket before they look at the surface.
    m_Socket = finder.FindSocket(m_BuildRange);
    if (m_Socket) finder.SnapToSocket(*m_Socket);
    else m_Surface = finder.DoFreePlacement(m_RotationOffset);
    m_JoinsUnseen = !m_Socket && finder.JoinsUnseen(m_BuildRange);
    // This has to follow the move, because both the occupant and the other problems are judged
    // where the copy stands now. An occupant outranks every other reason.
    const auto* occupant = m_Buildable->FindOccupant(m_OverlapCheckMask);
    m_PlacementProblem = occupant ? InTheWay : FindPlacementProblem();
    m_PlacementAllowed = !m_PlacementProblem;
    m_Buildable->ShowAllowed(m_PlacementAllowed);
    // Right after placing one, the next would flicker in the same place.
    const bool isSame = occupant && occupant->m_PlaceableId == m_Buildable->m_PlaceableId &&
                        Engine::Angle(occupant->Owner().Forward(), m_Buildable->Owner().Forward()) < 1;
    // The copy is hidden where the same kind of piece already stands turned less than one degree
    // from it, where it fits nowhere, and while obstacles are outlined. Hiding it doesn't change
    // the verdict, so an attempt to place it is still answered.
    m_Buildable->Show(!isSame && !FitsNowhereHere() && Engine::Time::Now() >= m_ObstaclesSeenUntil);
}

/// True if a piece without a socket would cut through what is built there, or through the player.
bool CharacterBuildController::FitsNowhereHere() const {
    const auto hidden = m_BuildableMask | Engine::MaskOf(Engine::Layers::Player);
    return !m_Socket && m_Buildable->m_RequiresSockets && !m_Buildable->Overlaps(hidden).empty();
}

// The first reason found is the one the player is told, so the order counts. It also protects the
// later steps: a missing surface returns "Unsteady" before the layer test and the helpers below
// dereference m_Surface.
const char* CharacterBuildController::FindPlacementProblem() const {
    const auto& fit = m_Buildable->m_Stability;
    if (m_JoinsUnseen) return "OutOfSight";  // the player extends his house; he isn't founding another one behind it
    if (!m_Socket && m_Buildable->m_RequiresSockets) return fit.Boxes.empty() ? JoinsOthers : fit.Refusal;
    if (!m_Socket && !m_Surface) return "Unsteady";
    if (!m_Socket && !(m_FreePlacementMask & Engine::MaskOf(m_Surface->Owner().Layer()))) return InTheWay;
    if (CheckForCollisions() || m_Buildable->IsCutThrough()) return InTheWay;
    if (IsOnWrongSurface()) return "OnlyOnGround";
    if (WouldCoverWhatIsUsed()) return InTheWay;
    if (!FindObstaclesAbove().empty()) return NoRoomAbove;
    return m_Buildable->CanPlace() ? nullptr : fit.Refusal;
}

bool CharacterBuildController::IsOnWrongSurface() const {
    return !m_Buildable->m_PlaceOnBuildables && !m_Socket && !Placeable::IsTerrain(*m_Surface);
}

/// True on top of a fire or a bed, say. Crates may be stacked.
bool CharacterBuildController::WouldCoverWhatIsUsed() const {
    return !m_Socket && m_Surface->Owner().Get<Interactable>() && !m_Surface->Owner().Get<StorageStation>();
}

std::vector<Engine::Collider*> CharacterBuildController::FindObstacles() const {
    return ObstaclesAmong(m_Buildable->Overlaps(m_OverlapCheckMask));
}

/// People, things that can be moved, and furniture on the floor next to it aren't in the way of what is built there
/// later. Furniture on the ground is: once built, it stays.
std::vector<Engine::Collider*> CharacterBuildController::FindObstaclesAbove() const {
    namespace Layers = Engine::Layers;
    const auto movable = Engine::MaskOf(Layers::Player, Layers::People, Layers::Interactable, Layers::Product);
    auto found = ObstaclesAmong(m_Buildable->OverlapsAbove(m_OverlapCheckMask & ~movable));
    // Height of the middle of the piece in the world. For an upright, unscaled piece at height 2
    // whose centre lies 1.5 above its origin this is 3.5: a free piece with its origin at 3.6 is
    // no obstacle, one at 3.5 or lower still is.
    const float middle = m_Buildable->Owner().PointToWorld(m_Buildable->m_LocalBounds.Centre()).y;
    std::erase_if(found, [middle](const Engine::Collider* collider) {
        const auto* other = collider->Owner().GetInParents<Buildable>();
        return other && other->m_BuildableType == BuildableType::Free && other->Owner().Position().y > middle;
    });
    return found;
}

std::vector<Engine::Collider*> CharacterBuildController::ObstaclesAmong(std::vector<Engine::Collider*> found) const {
    // A snapped piece touches its neighbours by design, so all colliders of the structure it joins
    // are left out. Without a socket there is no such structure, and the colliders of other
    // buildings count.
    const auto* joined = m_Socket ? m_Socket->Parent().ParentStructure.Get() : nullptr;
    std::erase_if(found, [&](const auto* collider) {
        // What lies underfoot can be placed where the player is standing.
        if (m_Buildable->m_LiesUnderfoot && collider->Owner().Layer() == Engine::Layers::Player) return true;
        return m_Buildable->HasCollider(*collider) || Placeable::IsTerrain(*collider) ||
               (joined && joined->HasCollider(*collider));
    });
    return found;
}

/// They may be small and inside the piece, which is hidden meanwhile.
void CharacterBuildController::PointOutObstacles() {
    // The outline is taken off later, when some of these objects may be gone; hence the
    // references, which are tested again before each use.
    std::vector<Engine::Ref<Engine::MeshRenderer>> seen;
    const auto add = [&seen](const Engine::SceneObject& object) {
        for (auto* renderer : object.GetAllInChildren<Engine::MeshRenderer>()) seen.emplace_back(renderer);
    };
    if (const auto* occupant = m_Buildable->FindOccupant(m_OverlapCheckMask)) add(occupant->Owner());
    for (const auto* obstacle : m_PlacementProblem == NoRoomAbove ? FindObstaclesAbove() : FindObstacles()) {
        add(obstacle->Owner());
        // Parents are searched only while nothing at all has been collected, so an obstacle
        // without a renderer of its own adds none once others were found.
        if (seen.empty()) seen.emplace_back(obstacle->Owner().GetInParents<Engine::MeshRenderer>());  // a tree's crown
    }
    const auto outline = [seen = std::move(seen)](Engine::Colour colour) {
        for (const auto& renderer : seen) {
            if (!renderer) continue;
            renderer->outline = colour;
            auto* look = colour.a == 0 ? renderer->Owner().GetInParents<Velmora::OutlinableZumo>() : nullptr;
            if (look && look->IsShown()) look->ActiveOutline(false);  // the player is looking at it
        }
    };
    constexpr float Moment = 1.2f;
    // The copy stays hidden exactly as long as the outline lasts: refused at second 10, both end
    // at 11.2.
    m_ObstaclesSeenUntil = Engine::Time::Now() + Moment;
    outline({1, 0.25f, 0.2f});
    After(Moment, [outline] { outline({0, 0, 0, 0}); });
}

// --- placing --------------------------------------------------------------------------------------------------

void CharacterBuildController::PlaceObject() {
    if (!m_Buildable || Engine::Time::Now() < m_NextTimeCanPlace) return;
    if (!m_PlacementAllowed) return Refuse();
    const auto& piece = *m_PlaceableTemplate;
    // Read now, because BuildingMode asks the copy, which is destroyed below before the answer is
    // needed.
    const auto mode = BuildingMode();
    // The new piece takes its position, rotation and socket from the copy, so it is made first.
    // The event comes after it, so that a listener such as the structure detector finds the new
    // preview when it looks around.
    PlacePiece();
    m_Buildable->Owner().Destroy();
    onObjectPlaced();
    // SetPlaceable would ignore the unchanged template, so the next copy is made directly. No
    // onObjectChanged is raised for it, since the player goes on with the same piece.
    if (mode == BuildableType::SocketBased) CreatePlaceable(piece);
    else EndBuilding();
    if (auto* audio = Character()->AudioPlayer(); audio && m_PlaceSound) audio->PlaySound(m_PlaceSound);
    CameraShakeHandler::DoShake(m_CameraShake);
    if (auto* effects = GetModule<ICameraEffectsHandler>()) effects->DoAnimationEffect(m_CameraEffect);
}

void CharacterBuildController::Refuse() {
    constexpr float Pause = 0.5f;
    // Further attempts are ignored during the pause, which keeps quick presses from piling up
    // sounds and messages.
    m_NextTimeCanPlace = Engine::Time::Now() + Pause;
    if (auto* audio = Character()->AudioPlayer(); audio && m_InvalidPlaceSound) audio->PlaySound(m_InvalidPlaceSound);
    if (!m_PlacementProblem) return;
    // Looks again at twice the range, 8 instead of 4 by default. If a socket turns up there, the
    // player only has to step nearer, and is told so instead of the stored reason.
    const bool isTooFar = !m_Socket && m_Buildable->m_RequiresSockets &&
                          PlacementFinder{*this, *m_Buildable}.FindSocket(2 * m_BuildRange);
    UISystem::MessageDisplayerUI::PushMessageByStringMessage(
        {"VelmoraGeneralTable", isTooFar ? "ComeCloser" : m_PlacementProblem}, false);
    if (m_PlacementProblem == InTheWay || m_PlacementProblem == NoRoomAbove) PointOutObstacles();
}

// The socket decides before the mode does: a socket-based piece that has found none starts a
// structure of its own, and only a free piece stands without one.
void CharacterBuildController::PlacePiece() const {
    if (m_Socket) JoinStructure();
    else if (BuildingMode() == BuildableType::SocketBased) FoundStructure();
    else PlaceAlone();
}

void CharacterBuildController::JoinStructure() const {
    auto& structure = *m_Socket->Parent().ParentStructure;
    structure.Owner().Require<StructurePreview>().EnablePreview();
    const auto& object = m_Buildable->Owner();
    // The part is made from the template at the copy's pose; the copy itself never becomes part of
    // the structure. Sockets around the new part are occupied here and not in FoundStructure,
    // where it is the first part.
    structure.AddPart(*m_PlaceableTemplate, object.Position(), object.Rotation()).OccupySurroundingSockets();
}

void CharacterBuildController::FoundStructure() const {
    const auto& object = m_Buildable->Owner();
    auto& structure = PlaceableDatabase::GetStructurePrefab()->Make(object.Position(), object.Rotation());
    structure.Get<StructureManager>()->AddPart(*m_PlaceableTemplate, object.Position(), object.Rotation());
    structure.Require<StructurePreview>().EnablePreview();
}

void CharacterBuildController::PlaceAlone() const {
    const auto& object = m_Buildable->Owner();
    auto& made = m_PlaceableTemplate->Make(object.Position(), object.Rotation());
    auto& preview = made.Require<FreeBuildablePreview>();
    const auto& piece = *made.Get<Buildable>();
    // Only a piece that asks for neither materials nor money is finished on the spot. One without
    // materials but with a price still waits as a preview until it is paid for.
    if (piece.NoRequireMaterials() && !piece.requirementMoney) preview.CompleteBuildingNew();
    else preview.EnablePreview();
}

}  // namespace Trekmont::BuildingSystem
