#pragma once

namespace Trekmont {

class ICharacter;

/// What is shot or thrown, and can be seen flying.
class IProjectile {
public:
    virtual ~IProjectile() = default;
    /// Times its own damage.
    virtual float DamageMod() const = 0;
    virtual void SetDamageMod(float value) = 0;
    /// Only once.
    virtual void Launch(ICharacter& launcher) = 0;
};

}  // namespace Trekmont
