#pragma once

namespace Trekmont {

class ICharacter;

namespace WieldableSystem {

/// What flies.
class IProjectile {
public:
    virtual ~IProjectile() = default;
    virtual float DamageMod() const = 0;
    virtual void SetDamageMod(float value) = 0;
    virtual void Launch(ICharacter& launcher) = 0;
};

}  // namespace WieldableSystem
}  // namespace Trekmont
