#pragma once

namespace Trekmont::WieldableSystem {

/// What can be fitted to a firearm and taken off again.
class IFirearmAttachment {
public:
    virtual ~IFirearmAttachment() = default;
    virtual void Attach() = 0;
    virtual void Detach() = 0;
};

}  // namespace Trekmont::WieldableSystem
