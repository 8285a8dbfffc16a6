#pragma once

#include <vector>

#include "engine/core/Gradient.h"
#include "framework/UISystem/PlayerUIBehaviour.h"

namespace Engine {
class CanvasGroup;
class Rect;
class Ring;
}  // namespace Engine

namespace Trekmont {

class ILookHandler;

namespace ResourceGathering {
class Gatherable;
struct GatherableDefinition;
}  // namespace ResourceGathering
namespace WieldableSystem {
class GatheringMeleeSwing;
class IWieldable;
}  // namespace WieldableSystem

namespace UISystem {

/// A ring around the place where the tree ahead has to be hit, while the player holds something to hit it with. It
/// shows how much is left.
class TreeHealthIndicatorUI : public PlayerUIBehaviour {
public:
    Engine::Ref<Engine::Ring> m_Ring;
    Engine::Ref<Engine::Rect> m_Caption;  // beside it
    Engine::Ref<Engine::CanvasGroup> m_CanvasGroup;
    std::vector<int> m_ItemsToShowOn;
    const ResourceGathering::GatherableDefinition* m_TreeDefinition = nullptr;
    float m_ShowDistance = 5;
    float m_ShowAngle = 60;  // degrees off the middle of the view
    float m_AlphaLerpSpeed = 3;
    Engine::Gradient m_HealthColorGradient;

    void OnAttachment() override;
    void OnDetachment() override;

private:
    using Gatherable = ResourceGathering::Gatherable;
    void OnWieldableChanged(WieldableSystem::IWieldable* wieldable);
    void OnViewUpdate();
    void UpdateIndicatorOpacity() const;
    Gatherable* FindClosestTree() const;
    void Surround(const Gatherable& tree) const;
    void PlaceCaption(float ringX) const;
    void SetHealthAmount(const Gatherable& tree);

    Engine::Ref<ILookHandler> m_LookHandler;
    bool m_HasCorrectItemEquipped = false;
    Engine::Ref<const WieldableSystem::GatheringMeleeSwing> m_Stroke;  // of what is held
    Engine::Ref<const Gatherable> m_ClosestTree;                       // none while there is nothing to show
    Engine::Ref<const Gatherable> m_LastClosestTree;
    float m_LastTreeHealth = 0;
};

}  // namespace UISystem
}  // namespace Trekmont
