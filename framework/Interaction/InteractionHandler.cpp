#include "framework/Interaction/InteractionHandler.h"

#include <algorithm>
#include <utility>

#include "engine/input/Input.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Input/KeyboardEvents.h"
#include "framework/Input/PlayerActionType.h"
#include "framework/Interaction/HoverInfo.h"
#include "framework/Interaction/IInteractable.h"
#include "framework/Interaction/IPasserBy.h"
#include "framework/Interaction/OpenPlace.h"
#include "framework/Interaction/SeenThrough.h"
#include "framework/_Core/IPauseHandler.h"

namespace Trekmont {

using Velmora::Inputs::PlayerActionType;

namespace {

InteractionType UsableDuring(PlayerActionType type) {
    using enum InteractionType;
    switch (type) {
        case PlayerActionType::Buildable:
        case PlayerActionType::Carryable: return Door;
        case PlayerActionType::ManageCashRegister:
        case PlayerActionType::Pause: return None;
        case PlayerActionType::ProductCarrying: return Collectable | Trash | StorageBox;
        case PlayerActionType::CarryPaintRoller: return Paintable;
        case PlayerActionType::PlaceableAndCarryable: return Collectable | Trash;
        default: return Default;
    }
}

bool PassesBy(const Engine::SceneObject& seen) {
    const auto* person = seen.Get<IPasserBy>();
    return person && person->PassesBy();
}

bool IsSeenThrough(const Engine::RayHit& hit) {
    const auto* air = hit.object->Get<SeenThrough>();
    return air && air->IsOpen();
}

std::vector<Engine::RayHit> SeenAlong(Engine::Vec3 from, Engine::Vec3 way, float distance, Engine::LayerMask layers) {
    auto seen = Engine::Physics::RaycastAll(from, way, distance, layers);
    std::erase_if(seen, IsSeenThrough);
    return seen;
}

Engine::RayHit SeenIn(Engine::RayHit hit, Engine::Vec3 from, Engine::Vec3 way) {
    if (const auto* place = hit.object->Get<OpenPlace>()) {
        hit.collider = &place->MeantBy(from, way);
        hit.object = &hit.collider->Owner();
    }
    return hit;
}

/// Whoever looks at goods on a counter means the counter, and so does who looks at a mere reach of it.
IInteractable* MeantBy(const Engine::SceneObject& seen) {
    auto* itself = seen.Get<IInteractable>();
    const bool isReach = seen.Layer() == Engine::Layers::Display && !itself;
    const bool isPart = (isReach || seen.Layer() == Engine::Layers::CounterItem) && seen.Parent();
    return isPart ? seen.Parent()->GetInParents<IInteractable>() : itself;
}

}  // namespace

void InteractionHandler::OnInitialized() {
    startRayDistance = m_RaycastDistance;
    if (auto* pause = GetModule<IPauseHandler>()) {
        pause->onPause.Add(this, &InteractionHandler::OnPause);
        pause->onUnpause.Add(this, &InteractionHandler::OnUnpause);
    }
}

void InteractionHandler::OnEnable() {
    WhileEnabled(KeyboardEvents::OnInteractFirstButtonClick, this, &InteractionHandler::StartInteraction);
    WhileEnabled(KeyboardEvents::OnInteractSecondButtonClick, this, &InteractionHandler::StartInteractionSecondButton);
    WhileEnabled(KeyboardEvents::OnInteractThirdButtonClick, this, &InteractionHandler::StartInteractionThirdButton);
}

void InteractionHandler::OnFrame() {
    const bool isStillThere = m_HoverInfo && m_HoverInfo->Collider && m_HoverInfo->Collider->IsActiveAndEnabled();
    if (std::exchange(m_KeepsHover, false) && isStillThere) return;
    // A key is for what the last picture showed, though it may pass out of sight at this very moment.
    if (!Engine::Input::AnyKeyWentDown()) LookAhead();
}

/// Whoever took a first product by a key goes on with the same box, and the next picture shows that.
void InteractionHandler::OnLateFrame() {
    if (m_HasLetGo) LookAhead();
}

void InteractionHandler::LookAhead() {
    if (!IsInitialized() || m_Paused) return;
    m_HasLetGo = false;
    m_LastHoveredInfo = m_HoverInfo;
    Detect();
    UpdateHovering();
}

void InteractionHandler::Detect() {
    const auto hit = FindMeant();
    if (!hit) return LookAway();
    m_HoveredObjectDistance = hit->distance;
    if (m_LastHoveredInfo && m_LastHoveredInfo->Collider == hit->collider) return;
    auto* interactable = MeantBy(*hit->object);
    if (!interactable || !CanHover(*interactable)) {
        LookAway();
        m_IsKeptFromUsing = interactable && interactable->InteractionEnabled();
        return;
    }
    m_IsKeptFromUsing = false;
    m_HoverInfo = std::make_shared<HoverInfo>(HoverInfo{hit->collider, interactable});
}

std::optional<Engine::RayHit> InteractionHandler::FindMeant() {
    const auto from = m_View->Position();
    const auto way = Engine::Normalized(m_View->Forward());
    const auto layers = m_LayerMask & seenLayers;
    const auto hit = Look(from, way, layers, [](const auto&) { return true; });
    if (!hit || !PassesBy(*hit->object)) {
        m_PasserBy = nullptr;
        if (hit && UsableAt(*hit)) return hit;
        const auto open = LookInto(from, way, layers, hit ? hit->distance : m_RaycastDistance);
        return open ? open : hit;
    }
    const auto isNoPasserBy = [this](const Engine::RayHit& seen) {
        if (seen.object->Layer() != Engine::Layers::People) return true;
        const auto* person = seen.object->Get<IInteractable>();  // somebody who waits to be talked to
        return person && CanHover(*person) && !PassesBy(*seen.object);
    };
    if (const auto behind = Look(from, way, layers, isNoPasserBy); behind && UsableAt(*behind)) return behind;
    return IsMeant(*hit->collider) ? hit : std::nullopt;
}

const IInteractable* InteractionHandler::UsableAt(const Engine::RayHit& seen) const {
    const auto* thing = MeantBy(*seen.object);
    return thing && CanHover(*thing) ? thing : nullptr;
}

std::optional<Engine::RayHit> InteractionHandler::Look(Engine::Vec3 from, Engine::Vec3 way, Engine::LayerMask layers,
                                                       const std::function<bool(const Engine::RayHit&)>& counts) const {
    const auto ahead = SeenAlong(from, way, m_RaycastDistance, layers);
    const auto first = std::ranges::find_if(ahead, counts);
    const bool isHit = first != ahead.end();
    const bool isBareGround =
        isHit && first->object->Layer() == Engine::Layers::Ground && !first->object->Get<IInteractable>();
    if (isHit && !isBareGround) return SeenIn(*first, from, way);
    const auto farther = SeenAlong(from, way, 2 * m_RaycastDistance, layers);
    const auto* goal = farther.empty() ? nullptr : UsableAt(farther.front());
    const bool isWall = !farther.empty() && farther.front().object->Layer() != Engine::Layers::Ground;
    const auto isBeside = [&](const Engine::RayHit& seen) {  // the player's goal, or the wall that he looks at
        constexpr float Before = 1.2f;
        if (goal) return MeantBy(*seen.object) != goal;
        return isWall && glm::distance(seen.point, farther.front().point) < Before;
    };
    const auto isMeant = [&](const Engine::RayHit& seen) {
        return counts(seen) && !isBeside(seen) && IsNearCrosshair(seen.point - from, way);
    };

    const float reach = isHit ? first->distance : m_RaycastDistance;
    constexpr float Within = 0.05f, JustWithin = 0.002f;  // a cast passes over whom it begins in
    for (float start = 0; start < reach;) {
        auto hit = Engine::Physics::SphereCast(from + way * start, m_RaycastRadius, way, reach - start,
                                               layers & ~Engine::MaskOf(Engine::Layers::Ground), m_TriggerInteraction);
        if (!hit) break;
        hit->distance += start;
        const bool isAir = IsSeenThrough(*hit);
        if (!isAir && isMeant(*hit)) return hit;
        start = hit->distance + (isAir ? JustWithin : Within);
    }
    return std::nullopt;
}

std::optional<Engine::RayHit> InteractionHandler::LookInto(Engine::Vec3 from, Engine::Vec3 way,
                                                           Engine::LayerMask layers, float distance) const {
    const auto ahead = Engine::Physics::RaycastAll(from, way, distance, layers);
    const auto found = std::ranges::find_if(ahead, [this](auto& hit) {
        const bool isMerelyReach = hit.object->Layer() == Engine::Layers::Display;  // where nothing hangs
        return !isMerelyReach && IsSeenThrough(hit) && UsableAt(hit);
    });
    return found == ahead.end() ? std::nullopt : std::optional(*found);
}

/// Close before his eyes, the same width reaches to the edge of the picture.
bool InteractionHandler::IsNearCrosshair(Engine::Vec3 thing, Engine::Vec3 way) {
    constexpr float Widest = 0.1f;  // of its distance
    const float ahead = glm::dot(thing, way);
    return glm::distance(thing, way * ahead) <= ahead * Widest;
}

bool InteractionHandler::IsMeant(const Engine::Collider& passerBy) {
    constexpr float Seconds = 0.8f;  // crossing the view takes less
    const auto place = passerBy.Owner().Position();
    const bool isNew = m_PasserBy != &passerBy, stands = !isNew && place == m_PasserByPlace;
    if (isNew) m_PasserBySince = Engine::Time::Now();
    m_PasserBy = passerBy;
    m_PasserByPlace = place;
    return stands || Engine::Time::Now() - m_PasserBySince >= Seconds;
}

bool InteractionHandler::CanHover(const IInteractable& interactable) const {
    if (!interactable.InteractionEnabled() && !interactable.IsResting()) return false;
    if (currentPlayerActionType == PlayerActionType::Normal) return true;
    const int type = static_cast<int>(interactable.InteractType());
    return type != 0 && (type & ~static_cast<int>(currentInteractType)) == 0;
}

bool InteractionHandler::IsKeptFromUsing() const {
    if (m_IsKeptFromUsing || !m_HoverInfo || !m_HoverInfo->IsInteractable()) return m_IsKeptFromUsing;
    const auto& seen = *m_HoverInfo->Interactable;  // may be looked at, and yet offer nothing
    return !seen.HasFirstButton() && !seen.HasSecondButton() && !seen.HasThirdButton();
}

void InteractionHandler::LookAway() {
    m_IsKeptFromUsing = false;
    m_HoveredObjectDistance = NothingNear;
    m_HoverInfo = nullptr;
}

void InteractionHandler::UpdateHovering() {
    const auto last = m_LastHoveredInfo;
    const auto current = m_HoverInfo;
    const bool wentOff = last == current && current && !current->IsInteractable();
    const bool isResting = current && current->Interactable && current->Interactable->IsResting();
    const bool hasRested = std::exchange(m_IsResting, isResting) && !isResting;
    if (last == current && hasRested && !wentOff) return SeeAnew();
    if (last == current && !wentOff) return;

    // Also when it was switched off meanwhile, or it would keep its outline.
    if (last && last->Interactable) last->Interactable->OnHoverEnd(*Character());
    if (!wentOff && current && current->IsInteractable()) current->Interactable->OnHoverStart(*Character());
    EndInteraction();
    onHoverInfoChanged(m_HoverInfo);  // a listener may have made the player look away
    if (!wentOff) return;
    LookAway();
    m_LastHoveredInfo = nullptr;
}

/// Its hover goes on: the end of one is where a bin begins to rest.
void InteractionHandler::SeeAnew() {
    m_HoverInfo = std::make_shared<HoverInfo>(*m_HoverInfo);
    m_HoverInfo->Interactable->OnHoverStart(*Character());
    EndInteraction();
    onHoverInfoChanged(m_HoverInfo);
}

void InteractionHandler::StopInteractHandlerNew(PlayerActionType type) {
    currentPlayerActionType = type;
    currentInteractType = UsableDuring(type);
    LetGo();
    m_HasLetGo = true;
}

void InteractionHandler::SetRayDistance(float distance, Engine::LayerMask layers) {
    m_RaycastDistance = distance;
    seenLayers = layers;
}
void InteractionHandler::ResetRayDistance() { SetRayDistance(startRayDistance, Engine::AllLayers); }

void InteractionHandler::OnPause() {
    LetGo();
    m_Paused = true;
}

void InteractionHandler::LetGo() {
    EndInteraction();
    m_LastHoveredInfo = std::exchange(m_HoverInfo, nullptr);
    UpdateHovering();
    m_LastHoveredInfo = nullptr;
}

void InteractionHandler::StartInteraction() {
    if (!TakeHovered() || !m_Interactable->HasFirstButton()) return;
    if (m_Interactable->HoldDuration() <= 0.01f) return Interact();
    holds.push_back(StartSequence(Hold()));
}

void InteractionHandler::StartInteractionSecondButton() {
    if (TakeHovered()) InteractSecondButton();
}

void InteractionHandler::StartInteractionThirdButton() {
    if (TakeHovered()) InteractThirdButton();
}

void InteractionHandler::InteractSecondButton() {
    const auto used = m_Interactable;
    used->OnInteractSecondButton(*Character());
    onInteract(used.Get());
}

void InteractionHandler::InteractThirdButton() {
    const auto used = m_Interactable;
    used->OnInteractThirdButton(*Character());
    onInteract(used.Get());
}

bool InteractionHandler::TakeHovered() {
    if (!m_HoverInfo || !m_HoverInfo->Interactable || !m_HoverInfo->Interactable->InteractionEnabled()) return false;
    m_Interactable = m_HoverInfo->Interactable;
    return true;
}

void InteractionHandler::Interact() {
    const auto used = m_Interactable;
    if (!used || !used->HasFirstButton()) return;
    used->OnInteract(*Character());
    onInteract(used.Get());
}

/// A second press goes on beside the first, so that whoever clicks again and again gets there too.
Engine::Sequence InteractionHandler::Hold() {
    const float end = Engine::Time::Now() + m_Interactable->HoldDuration();
    while (m_Interactable && Engine::Time::Now() < end) {
        SetProgress(1 - (end - Engine::Time::Now()) / m_Interactable->HoldDuration());
        co_await Engine::NextFrame();
    }
    Interact();
    EndInteraction();
}

void InteractionHandler::EndInteraction() {
    if (!m_Interactable && holds.empty()) return;
    for (const auto hold : std::exchange(holds, {})) StopSequence(hold);
    SetProgress(0);
}

void InteractionHandler::SetProgress(float value) {
    m_InteractionProgress = value;
    onInteractProgressChanged(value);
}

}  // namespace Trekmont
