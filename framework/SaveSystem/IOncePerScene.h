#pragma once

namespace Trekmont {

class SaveableObject;

/// A manager that every scene holds once, whatever it is called there: its record goes to the one that is there.
class IOncePerScene {
public:
    virtual ~IOncePerScene() = default;
    /// Asked of the manager's template. None when the scene lacks it.
    virtual SaveableObject* InScene() const = 0;
};

}  // namespace Trekmont
