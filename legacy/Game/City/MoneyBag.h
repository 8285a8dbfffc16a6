#pragma once

#include "framework/Interaction/Interactable.h"

namespace Hollwick {

class MoneyBagMoneys;

/// A suitcase with a newcomer's first money. It is gone for good once he has learnt all there is to learn.
class MoneyBag : public Trekmont::Interactable {
public:
    Engine::Ref<Engine::SceneObject> lid;
    Engine::Ref<MoneyBagMoneys> moneyBagMoneys;

    /// As the profile has it: shut, open and empty, or gone.
    void GameLoad();
    void CloseBag();

    void OnEnable() override;
    void OnInteract(Trekmont::ICharacter& character) override;
};

}  // namespace Hollwick
