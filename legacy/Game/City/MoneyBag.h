#pragma once

#include "framework/Interaction/Interactable.h"

namespace Hollwick {

class MoneyBagMoneys;

/// A suitcase with a newcomer's first money. It disappears for good once he has finished all lessons.
class MoneyBag : public Trekmont::Interactable {
public:
    Engine::Ref<Engine::SceneObject> lid;
    Engine::Ref<MoneyBagMoneys> moneyBagMoneys;

    /// Shows it as the profile says: shut, open and empty, or gone.
    void GameLoad();
    void CloseBag();

    void OnEnable() override;
    void OnInteract(Trekmont::ICharacter& character) override;
};

}  // namespace Hollwick
