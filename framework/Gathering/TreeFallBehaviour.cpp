#include "framework/Gathering/TreeFallBehaviour.h"

#include <cmath>

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "engine/scene/Tween.h"
#include "framework/Camera/CameraShakeHandler.h"
#include "framework/Inventory/ItemDatabase.h"
#include "framework/Inventory/ItemPickups/ItemPickup.h"
#include "framework/Inventory/Items/Item.h"
#include "framework/Vitals/DamageInfo.h"

namespace Trekmont::ResourceGathering {

using Engine::Time;
using Engine::Vec3;

void TreeFallBehaviour::DoDestroyEffects(const DamageInfo& damage) {
    m_HitDirection = damage.HitDirection;
    StartTreeFall();
}

void TreeFallBehaviour::StartTreeFall() {
    m_Phase = Phase::Falling;
    m_TreeStump->SetEnabled(true);
    m_TreeFallAudio.PlayAtPosition(m_FallingTree->Position());
    StartSequence(Fall());
}

/// As a pole tips over: hardly at first, then faster and faster.
Engine::Sequence TreeFallBehaviour::Fall() {
    constexpr float Pull = 2.6f, Crown = 80;  // degrees at which the crown touches the ground
    const Vec3 away = Engine::Normalized({m_HitDirection.x, 0, m_HitDirection.z});
    const Vec3 hinge = glm::length(away) > 0 ? glm::cross(Engine::Up, away) : Engine::Right;
    const auto upright = m_FallingTree->Rotation();
    float lean = 0, speed = 0.16f;
    while (glm::degrees(lean) < Crown) {
        speed += Pull * std::sin(lean) * Time::Delta();
        lean += speed * Time::Delta();
        m_FallingTree->SetRotation(glm::angleAxis(lean, hinge) * upright);
        co_await Engine::NextFrame();
    }
    Impact();
}

void TreeFallBehaviour::Impact() {
    m_Phase = Phase::Down;
    const Vec3 crown = m_FallingTree->PointToWorld({0, m_LogLength * static_cast<float>(m_LogCount), 0});
    m_TreeImpactAudio.PlayAtPosition(crown);
    if (m_TreeImpactFX) {
        m_TreeImpactFX->SetPosition(crown);
        m_TreeImpactFX->SetActive(true);
    }
    CameraShakeHandler::DoShake(m_FallingTree->Position(), m_CameraShake);
    LayLogs();
    auto& tree = *m_FallingTree;
    Engine::Tween::Scale(tree, Vec3(0.02f), 0.25f).SetEase(Engine::Ease::QuadIn).OnComplete([&tree] {
        tree.SetActive(false);
    });
}

/// One behind the other along the trunk. Where another tree stands there would be no room: it would push a log through
/// the ground.
void TreeFallBehaviour::LayLogs() const {
    constexpr float Thick = 0.12f, Step = 0.3f;
    const auto lying = m_FallingTree->Rotation() * Engine::FromEuler({0, 0, 90});
    const Vec3 half{m_LogLength / 2, Thick, Thick};
    const float farthest = 2 * m_LogLength * static_cast<float>(m_LogCount);
    int left = m_LogCount;
    for (float height = m_LogLength / 2; left > 0 && height < farthest; height += Step) {
        const Vec3 place = m_FallingTree->PointToWorld({0, height, 0});
        if (!Engine::Physics::OverlapBox(place, half, lying).empty()) continue;
        LayLog(place, lying);
        --left;
        height += m_LogLength - Step;
    }
    for (; left > 0; --left) {  // onto the stump
        LayLog(m_FallingTree->Position() + Engine::Up * (Step * static_cast<float>(left + 1)), lying);
    }
}

void TreeFallBehaviour::LayLog(Vec3 place, Engine::Quat lying) const {
    const auto& log = *ItemDatabase::GetItemById(m_LogItem);
    log.m_Pickup->Make(place, lying).Get<ItemPickup>()->LinkWithItem(std::make_shared<InventorySystem::Item>(log, 1));
}

Engine::ValueList TreeFallBehaviour::SaveMembers() { return {static_cast<int>(m_Phase), m_HitDirection}; }

void TreeFallBehaviour::LoadMembers(const Engine::ValueList& members) {
    const auto phase = static_cast<Phase>(members.at(0).As<int>());
    m_HitDirection = members.at(1).As<Vec3>();
    if (phase == Phase::Falling) return StartTreeFall();
    m_Phase = phase;
    m_TreeStump->SetEnabled(phase == Phase::Down);
    m_FallingTree->SetActive(phase == Phase::Standing);
}

}  // namespace Trekmont::ResourceGathering
