#pragma once

#include "framework/_Core/ICharacterModule.h"

namespace Velmora::Game {

class Placeable;

/// Moves furniture to its new place.
class IPlaceableController : public virtual Trekmont::ICharacterModule {
public:
    virtual void StartBuildMove(Placeable& placeable) = 0;
    /// After a load, puts down what was being moved: where it is, or where it came from if it can't stay there.
    virtual void PutDown(Placeable& placeable) = 0;
    /// What is being moved; none while nothing is.
    virtual Placeable* BuildableObject() const = 0;
    /// Stops moving it and leaves it where it is, for somebody else to take.
    virtual void HandOver() = 0;
    /// True while it stands where it can't stay.
    virtual bool notBuildable() const = 0;
    /// The reason, an entry of "VelmoraGeneralTable".
    virtual const char* WhyNot() const = 0;
    virtual void SetNotBuildable(bool value) = 0;
};

}  // namespace Velmora::Game
