/*
 * Carries a piece through its states and announces when it is finished or gone. SetActivationState
 * is the centre: it sets the piece up if needed, then brings layer, colliders, sockets and
 * material into line with the state. Other methods query what overlaps the piece, to find its
 * sockets, an occupant of its place or things to lift out of it.
 */
#include "framework/Building/Buildable.h"

#include <algorithm>

#include "engine/audio/AudioSource.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "framework/Building/FreeBuildablePreview.h"
#include "framework/Building/PlaceableDatabase.h"
#include "framework/Building/Socket.h"
#include "framework/Building/StructureManager.h"
#include "framework/Interaction/MaterialChanger.h"

namespace Trekmont::BuildingSystem {

using Engine::Vec3;

void Buildable::SetUp() {
    // SetActivationState may get here before the piece wakes; without the flag, a second run would
    // list the sockets twice.
    if (m_Initialized) return;
    m_Initialized = true;
    Placeable::SetUp();
    audioSource = Owner().Get<Engine::AudioSource>();
    for (std::size_t i = 0; i < Owner().ChildCount(); ++i) {
        for (auto* socket : Owner().Child(i).GetAllInChildren<Socket>()) m_Sockets.emplace_back(socket);
    }
}

void Buildable::SetActivationState(BuildableActivationState state, bool playEffects) {
    using enum BuildableActivationState;
    SetUp();
    m_ActivationState = state;
    // LoadMembers passes false, so that a restored piece neither plays its effects nor moves what
    // lies around.
    if (state == Placed && playEffects) {
        PlayBuildEffects();
        LiftWhatLiesInside();
    }
    Owner().SetLayerRecursively(state == Placed ? PlaceableDatabase::GetBuildableMask()
                                                : PlaceableDatabase::GetBuildablePreviewMask());
    for (const auto& collider : m_Colliders) {
        if (collider) collider->SetEnabled(state != Disabled);
    }
    for (const auto& socket : m_Sockets) {
        if (socket) socket->Owner().SetActive(state != Disabled);
    }
    if (state != Placed) ShowAllowed(true);
    else if (m_MaterialChanger) m_MaterialChanger->SetDefaultMaterial();
    if (state == Preview) Place();
    // Comes last, so listeners find layer, colliders, sockets and material already changed. It is
    // raised even if the piece was Placed before.
    if (state == Placed) OnFinishedChanged();
}

void Buildable::OnDestroy() {
    // The state is still Placed while listeners run, so they can't tell from it that the piece is
    // going.
    if (m_ActivationState == BuildableActivationState::Placed) OnFinishedChanged();
}

void Buildable::PlayBuildEffects() {
    if (m_BuildAudio.soundByDistance) m_BuildAudio.Play(audioSource.Get());
    else m_BuildAudio.Play2D();
    SpawnEffect(m_BuildFX.Get());
}

/// Things dropped on the site would be trapped inside the piece.
void Buildable::LiftWhatLiesInside() const {
    constexpr float Low = 1;  // higher pieces are walls: nobody would look for things on top
    constexpr float Above = 0.1f;
    if (m_LocalBounds.Size().y > Low) return;
    // For an upright, unscaled piece at height 5 whose box ends at 0.2, things are put at 5.3.
    const float top = Owner().PointToWorld({0, m_LocalBounds.max.y, 0}).y + Above;
    for (const auto* collider : Overlaps(Engine::MaskOf(Engine::Layers::Interactable))) {
        const auto* body = collider->Owner().GetInParents<Engine::Rigidbody>();
        if (!body || body->IsKinematic()) continue;
        auto& thing = body->Owner();
        thing.SetPosition({thing.Position().x, top, thing.Position().z});
    }
}

// --- built by the game ----------------------------------------------------------------------------------------

void Buildable::EnablePreviewMode() {
    if (auto* preview = Owner().Get<FreeBuildablePreview>()) preview->EnablePreview();
}
void Buildable::DisablePreviewMode() {
    if (auto* preview = Owner().Get<FreeBuildablePreview>()) preview->DisablePreview();
}
void Buildable::CompleteBuilding() {
    if (auto* preview = Owner().Get<FreeBuildablePreview>()) preview->CompleteBuildingNew();
}

void Buildable::SetReferances() {
    // Pieces that cost money get just the preview; those built by the game may also stand on other
    // buildables and get a material changer, which ShowAllowed needs.
    if (!requirementMoney && !playerCannotBuild_AccessByScript) return;
    Owner().Require<FreeBuildablePreview>().buildable = this;
    if (!playerCannotBuild_AccessByScript) return;
    m_PlaceOnBuildables = true;
    if (!m_MaterialChanger) m_MaterialChanger = Owner().Require<MaterialChanger>();
}

// --- how it looks ---------------------------------------------------------------------------------------------

void Buildable::ShowAllowed(bool allowed) {
    using Database = PlaceableDatabase;
    if (!m_MaterialChanger) return;
    m_MaterialChanger->SetOverrideMaterial(allowed ? Database::GetPlaceAllowedMaterial()
                                                   : Database::GetPlaceDeniedMaterial());
}

void Buildable::Show(bool visible) const {
    for (auto* renderer : Owner().GetAllInChildren<Engine::MeshRenderer>(Engine::Inactive::Include)) {
        renderer->SetEnabled(visible);
    }
}

bool Buildable::IsAimedAt(const Engine::SceneObject& view, float reach) const {
    // Works in the piece's own space, where the box lies along the axes, and finds where the line
    // enters and leaves it on each axis. From (0, 0, -3) looking along z at a box from -1 to 1, z
    // gives 2 and 4, while x and y divide by zero and give infinities that set no limit.
    const Vec3 eyes = Owner().PointToLocal(view.Position()), way = Owner().VectorToLocal(view.Forward());
    const Vec3 first = (m_LocalBounds.min - eyes) / way, last = (m_LocalBounds.max - eyes) / way;
    const Vec3 in = glm::min(first, last), out = glm::max(first, last);
    // The line meets the box if it has entered on all axes before it leaves on any. The 0 rules
    // out a box behind the eyes, and reach one too far off: in the example, 2 <= 1.5 fails for a
    // reach of 1.5.
    return std::max({in.x, in.y, in.z, 0.0f}) <= std::min({out.x, out.y, out.z, reach});
}

bool Buildable::WaitsForItsSupport() const {
    std::vector<Engine::Collider*> supports;
    HasSupport(supports);
    return std::ranges::any_of(supports, [](const Engine::Collider* collider) {
        const auto* piece = collider->Owner().Get<Buildable>();
        // The feet of a bench reach into the floor, but carry no roof.
        return piece && piece->ParentStructure && piece->ActivationState() != BuildableActivationState::Placed;
    });
}

// --- in a structure -------------------------------------------------------------------------------------------

std::vector<Socket*> Buildable::SocketsAround(Engine::LayerMask layers) const {
    std::vector<Socket*> around;
    for (const auto* collider : Overlaps(layers, Engine::Triggers::Hit)) {
        auto* socket = collider->Owner().Get<Socket>();
        if (socket && socket->GetBuildableOffset(m_PlaceableName)) around.push_back(socket);
    }
    return around;
}

const Buildable* Buildable::FindOccupant(Engine::LayerMask layers) const {
    constexpr float Same = 0.3f;
    for (const auto* collider : Overlaps(layers)) {
        const auto* other = collider->Owner().Get<Buildable>();
        // The piece's own colliders may turn up among the overlaps, hence the test against this.
        if (other && other != this && other->m_SpacesToOccupy == m_SpacesToOccupy &&
            glm::distance(other->Owner().Position(), Owner().Position()) < Same) {
            return other;
        }
    }
    return nullptr;
}

void Buildable::OccupySurroundingSockets() {
    const auto layers = PlaceableDatabase::GetFreePlacementMask();
    for (auto* socket : SocketsAround(layers)) {
        if (socket->SupportsBuildable(*this) && !socket->HasSpaceForBuildable(layers)) socket->OccupySpaces(*this);
    }
}

void Buildable::LeaveSurroundingSockets(Engine::LayerMask layers) {
    // The sockets are found by overlap, so this must run before the piece is moved away from them.
    for (auto* socket : SocketsAround(layers)) socket->UnoccupySpaces(*this);
}

void Buildable::LoadMembers(const Engine::ValueList& members) {
    // Must match the order in SaveMembers. A piece in a structure keeps its state here, so
    // ParentStructure has to be set before loading.
    m_OccupiedSocketPosition = members.at(0).As<Vec3>();
    // One that stands alone is finished, unless its preview, which is loaded next, still waits for something.
    if (!ParentStructure) SetActivationState(BuildableActivationState::Placed, false);
}

}  // namespace Trekmont::BuildingSystem
