#pragma once

namespace Trekmont::WieldableSystem {

class Wieldable;

/// Shows in the arms how much is carried.
class IVisualCarriablesHandler {
public:
    virtual ~IVisualCarriablesHandler() = default;
    virtual Wieldable* AttachedWieldable() const = 0;
    virtual void SetAttachedWieldable(Wieldable& wieldable) = 0;
    virtual void UpdateVisuals(int carriedCount) = 0;
};

}  // namespace Trekmont::WieldableSystem
