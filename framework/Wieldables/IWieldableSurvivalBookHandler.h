#pragma once

#include "engine/core/Event.h"
#include "framework/_Core/ICharacterModule.h"

namespace Engine {
class SceneObject;
}

namespace Trekmont {

namespace WieldableSystem {
class IWieldable;
}

/// Opens the book that shows what can be built and made.
class IWieldableSurvivalBookHandler : public virtual ICharacterModule {
public:
    Engine::Event<> onInspectionStarted;
    Engine::Event<> onInspectionEnded;

    virtual bool InspectionActive() const = 0;
    virtual WieldableSystem::IWieldable* AttachedWieldable() const = 0;
    /// Where the middle of each page lies. None before the book was opened for the first time.
    virtual Engine::SceneObject* LeftPages() const = 0;
    virtual Engine::SceneObject* RightPages() const = 0;
    virtual void ToggleInspection() = 0;
};

}  // namespace Trekmont
