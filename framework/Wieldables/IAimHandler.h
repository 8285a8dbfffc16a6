#pragma once

namespace Engine {
class Object;
}

namespace Trekmont::WieldableSystem {

/// A held item that can be aimed.
class IAimHandler {
public:
    virtual ~IAimHandler() = default;
    virtual bool IsAiming() const = 0;
    virtual void StartAiming() = 0;
    virtual void EndAiming() = 0;
    virtual void RegisterAimBlocker(const Engine::Object& blocker) = 0;
    virtual void UnregisterAimBlocker(const Engine::Object& blocker) = 0;
};

}  // namespace Trekmont::WieldableSystem
