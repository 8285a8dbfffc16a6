#pragma once

#include "store/Game/Office/Workers/WorkerBase.h"

namespace Velmora::Game {

namespace Cargo {
class ProductCargoBox;
}

/// Unpacks deliveries into the boxes of the storage room.
class StorageWorker : public WorkerBase {
protected:
    Engine::Sequence NextTask() override;

private:
    using Delivery = Engine::Ref<Cargo::ProductCargoBox>;
    Engine::Sequence Unpack(Delivery selectedCargoBox, Engine::Ref<Engine::SceneObject> point);

    /// Takes one product, and ends when it is in his hands.
    Engine::Sequence TekeProductWithDelay(Delivery selectedCargoBox);
    Engine::Sequence GoCargoBoxCompleted(Delivery selectedCargoBox, Engine::Ref<Engine::SceneObject> point);
    /// Whether he can carry one more of its products, and there will be a place for it.
    bool CanUnpack(const Cargo::ProductCargoBox& delivery) const;
    /// Any that he can unpack now, and where to stand for it.
    Delivery FindCargoBox(Engine::Ref<Engine::SceneObject>& point) const;
    std::string WhyIdle() const;
};

}  // namespace Velmora::Game
