#pragma once

#include "legacy/Game/UI/TownPage.h"

namespace Engine {
class Button;
class LongList;
}  // namespace Engine

namespace Hollwick {

class CarFeaturesCard;

/// The showroom: all cars, and more about the chosen one.
class CarStoreUI : public TownPage {
public:
    inline static Engine::Ref<CarStoreUI> Instance;

    Engine::Ref<Engine::LongList> list;
    Engine::Ref<CarFeaturesCard> card;  // of the chosen one
    Engine::Ref<Engine::Button> buy;

    void OnWake() override;
    /// Shows the facts about another car.
    void ChangeFeaturesCar(int entry);

protected:
    void OnOpened() override;

private:
    void Fill(Engine::SceneObject& row, int entry);

    void BuyOrCustomise();

    int chosen = 0;
};

}  // namespace Hollwick
