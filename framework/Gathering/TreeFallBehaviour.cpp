/*
 * Turns a standing trunk into a falling body and then into a row of logs. The destroying blow, or
 * a save made in mid-fall, starts the fall; the impact trigger or the timer in OnFrame ends it
 * through OnTreeImpact, which starts the sequence that lays the logs. m_IsFalling and m_HadImpact
 * tell the three phases apart, and a save stores them as one number. The colliders of trunk and
 * stump are switched along with the phase.
 */
#include "framework/Gathering/TreeFallBehaviour.h"

#include <utility>

#include "engine/core/Random.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "engine/scene/Tween.h"
#include "framework/Camera/CameraShakeHandler.h"
#include "framework/Effects/SpawnEffect.h"
#include "framework/Events/TriggerEventHandler.h"
#include "framework/Inventory/ItemDatabase.h"
#include "framework/Inventory/ItemPickups/ItemPickup.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Vitals/DamageInfo.h"

namespace Trekmont::ResourceGathering {

using Engine::Time;
using Engine::Vec3;

void TreeFallBehaviour::OnWake() {
    m_FallingTree->SetKinematic(true);
    m_FallingTree->Owner().Get<Engine::Collider>()->SetEnabled(false);
    m_TreeStump->SetEnabled(false);  // while the tree stands, its trunk is solid instead
}

void TreeFallBehaviour::DoDestroyEffects(const DamageInfo& damageInfo) {
    m_HitDirection = damageInfo.HitDirection;
    StartTreeFall();
}

void TreeFallBehaviour::StartTreeFall() {
    m_IsFalling = true;
    m_TimeSinceFallStart = 0;
    m_TreeStump->SetEnabled(true);
    m_FallingTree->Owner().Get<Engine::Collider>()->SetEnabled(true);
    // Released before the push, since a kinematic body ignores forces.
    m_FallingTree->SetKinematic(false);
    // Only the level part of the blow counts: a strike along (0.6, -0.8, 0) pushes along (1, 0,
    // 0).
    const Vec3 away = Engine::Normalized({m_HitDirection.x, 0, m_HitDirection.z});
    m_FallingTree->AddForce(away * m_TreeFallForce, Engine::ForceMode::Impulse);
    m_TreeFallAudio.PlayAtPosition(Owner().Position());
    // Without a trigger, OnFrame alone ends the fall.
    if (!m_ImpactTrigger) return;
    m_ImpactTrigger->onTriggerEnter.Add(this, [this](const Engine::Collider& other) {
        // Young leaves, loose things and arrows that stick in it don't stop it.
        const auto& thing = other.Owner();
        const bool givesWay = thing.Layer() == Engine::Layers::IgnoreRaycast || thing.Get<ItemPickup>();
        if (!other.IsTrigger() && !givesWay) OnTreeImpact();
    });
}

void TreeFallBehaviour::OnFrame() {
    if (!m_IsFalling) return;
    // The speed is also zero before the tree begins to tip, so rest counts only after a third of
    // the time: 3.3 s of the default 10.
    const bool rests = m_TimeSinceFallStart > m_MaxTimeToFall / 3 && m_FallingTree->Velocity() == Vec3(0);
    if (rests || m_TimeSinceFallStart > m_MaxTimeToFall) OnTreeImpact();
    m_TimeSinceFallStart += Time::Delta();
}

void TreeFallBehaviour::OnTreeImpact() {
    // The trigger may fire repeatedly, and m_IsFalling stays true while the sequence waits its 0.1
    // s; the second flag lets just the first call start it.
    if (m_IsFalling && !std::exchange(breaks, true)) StartSequence(BreakIntoLogs());
}

Engine::Sequence TreeFallBehaviour::BreakIntoLogs() {
    auto& tree = m_FallingTree->Owner();
    m_TreeImpactAudio.PlayAtPosition(tree.PointToWorld({0, m_LogLength * static_cast<float>(m_LogCount), 0}));
    CameraShakeHandler::DoShake(tree.Position(), m_CameraShake);
    co_await Engine::Seconds(0.1f);
    // From here to LayLogs nothing waits, so a save made between frames can't say that the tree is
    // down before its logs are there.
    m_IsFalling = false;
    m_HadImpact = true;
    m_FallingTree->SetKinematic(true);
    // Off before the logs are laid, or the trunk itself could fill the space that LayLogs tests.
    tree.Get<Engine::Collider>()->SetEnabled(false);
    LayLogs();
    if (m_DestroyType == DestroyType::DontDestroy) {
        tree.Get<Engine::Collider>()->SetEnabled(true);
        co_return;
    }
    Engine::Tween::Scale(tree, Vec3(0.02f), 0.25f).SetEase(Engine::Ease::QuadIn).OnComplete([&tree] {
        tree.SetActive(false);
    });
}

/// One behind the other along the trunk. Where another tree stands there would be no room: it would push a log through
/// the ground.
void TreeFallBehaviour::LayLogs() const {
    constexpr float Thick = 0.12f, Step = 0.3f;
    const auto& tree = m_FallingTree->Owner();
    // The quarter turn brings the x axis, the long side of the box, in line with the trunk's y
    // axis.
    const auto lying = tree.Rotation() * Engine::FromEuler({0, 0, 90});
    const Vec3 half{m_LogLength / 2, Thick, Thick};
    const float farthest = 2 * m_LogLength * static_cast<float>(m_LogCount);
    int left = m_LogCount;
    // A blocked place moves the search on by 0.3, a laid log by its whole length, because the loop
    // adds the Step that is subtracted below. With the defaults and free ground the logs lie at
    // 0.45, 1.35, 2.25 and 3.15; if 1.35 is blocked, 1.65 is tried next. The search gives up at
    // 7.2, twice the length of all the logs.
    for (float height = m_LogLength / 2; left > 0 && height < farthest; height += Step) {
        const Vec3 place = tree.PointToWorld({0, height, 0}) + Engine::Up * m_LogsGroundOffset;
        if (!Engine::Physics::OverlapBox(place, half, lying).empty()) continue;
        LayLog(place, lying);
        --left;
        height += m_LogLength - Step;
    }
    // Logs that found no room get a height each: with two left, 0.9 and then 0.6 above the stump.
    for (; left > 0; --left) {  // onto the stump
        LayLog(m_TreeStump->Owner().Position() + Engine::Up * (Step * static_cast<float>(left + 1)), lying);
    }
}

void TreeFallBehaviour::LayLog(Vec3 place, Engine::Quat lying) const {
    const auto& log = *ItemDatabase::GetItemById(m_LogItem);
    auto& object = log.m_Pickup->Make(place, lying);
    object.Get<ItemPickup>()->LinkWithItem(std::make_shared<InventorySystem::Item>(log, 1));
    // Forward is at right angles to the log's length, so the random sign sends it to one side or
    // the other.
    const float push = Engine::Random::Range(-1.0f, 1.0f) * m_TreeImpactLogsForce;
    object.Get<Engine::Rigidbody>()->AddForce(object.Forward() * push, Engine::ForceMode::Impulse);
    if (m_TreeImpactFX) SpawnEffect(*m_TreeImpactFX, place, lying);
}

/// 0 standing, 1 falling, 2 down; and for a trunk that stays, how it lies.
Engine::ValueList TreeFallBehaviour::SaveMembers() {
    const auto& tree = m_FallingTree->Owner();
    return {m_HadImpact ? 2 : m_IsFalling ? 1 : 0, m_HitDirection, tree.LocalPosition(), tree.LocalRotation()};
}

void TreeFallBehaviour::LoadMembers(const Engine::ValueList& members) {
    const int phase = members.at(0).As<int>();
    m_HitDirection = members.at(1).As<Vec3>();
    // The fall starts over: the position saved on the way down isn't applied, only the direction
    // of the blow.
    if (phase == 1) return StartTreeFall();
    m_HadImpact = phase == 2;
    m_TreeStump->SetEnabled(m_HadImpact);
    auto& tree = m_FallingTree->Owner();
    // A save with fewer than four values doesn't tell how the trunk lies, so even one that would
    // stay is hidden.
    const bool stays = m_HadImpact && m_DestroyType == DestroyType::DontDestroy && members.size() > 3;
    tree.SetActive(!m_HadImpact || stays);
    if (!stays) return;
    tree.SetLocalPosition(members[2].As<Vec3>());
    tree.SetLocalRotation(members[3].As<Engine::Quat>());
    tree.Get<Engine::Collider>()->SetEnabled(true);
}

}  // namespace Trekmont::ResourceGathering
