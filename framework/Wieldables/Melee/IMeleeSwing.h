#pragma once

namespace Trekmont {

class ICharacter;

namespace WieldableSystem {

/// One way to strike.
class IMeleeSwing {
public:
    virtual ~IMeleeSwing() = default;

    /// Seconds until the next one.
    virtual float SwingDuration() const = 0;
    /// Of the stamina.
    virtual float AttackEffort() const = 0;
    virtual bool CanSwing() const = 0;
    virtual void DoSwing(ICharacter& user) = 0;
};

}  // namespace WieldableSystem
}  // namespace Trekmont
