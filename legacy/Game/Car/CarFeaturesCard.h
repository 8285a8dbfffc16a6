#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Image;
class Label;
}  // namespace Engine

namespace Hollwick {

/// All facts about one car in the dealer's list.
class CarFeaturesCard : public Engine::Component {
public:
    Engine::Ref<Engine::Image> carIcon;
    Engine::Ref<Engine::Label> carName;
    // Year, top speed, engine, and the lowest prices of wheels and stickers for it.
    Engine::Ref<Engine::Label> feature1, feature2, feature3, feature4, feature5;

    void SetCarCard(int dataID) const;
};

}  // namespace Hollwick
