#pragma once

#include <typeinfo>

namespace Trekmont {
class IInteractable;
}

namespace Trekmont::UISystem {

/// The screen for one kind of station.
class IObjectInspector {
public:
    virtual ~IObjectInspector() = default;
    virtual const std::type_info& InspectableType() const = 0;
    virtual void Inspect(IInteractable& station) = 0;
    virtual void EndInspection() = 0;
};

}  // namespace Trekmont::UISystem
