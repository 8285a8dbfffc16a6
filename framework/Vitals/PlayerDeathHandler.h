#pragma once

#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont {

/// Stops play when the player dies, and resumes it when he is healed.
class PlayerDeathHandler : public CharacterBehaviour {
public:
    /// What falls to the ground.
    enum class ItemDropType : int { All = 0, Equipped = 1, None = 2 };
    ItemDropType m_ItemDropType = ItemDropType::None;

protected:
    void OnInitialized() override;

private:
    void OnDeath();
    void OnRespawn();
    void LetGo();
    void DropItems() const;
    void RefillVitals();
    Engine::Sequence StandUp();
};

}  // namespace Trekmont
