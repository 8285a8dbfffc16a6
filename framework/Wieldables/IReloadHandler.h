#pragma once

namespace Engine {
class Object;
}

namespace Trekmont::WieldableSystem {

/// A held item that is loaded.
class IReloadHandler {
public:
    virtual ~IReloadHandler() = default;
    /// In the hands, and neither coming up nor going down.
    virtual bool IsReady() const = 0;
    virtual bool IsReloading() const = 0;
    virtual void StartReloading() = 0;
    virtual void CancelReloading() = 0;
    virtual void RegisterReloadBlocker(const Engine::Object& blocker) = 0;
    virtual void UnregisterReloadBlocker(const Engine::Object& blocker) = 0;
};

}  // namespace Trekmont::WieldableSystem
