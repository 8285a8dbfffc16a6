#pragma once

#include "engine/scene/Component.h"
#include "framework/SaveSystem/Guid.h"

namespace Trekmont {

/// Gives its object a name for ever. What a scene always holds gets `SetGuid(Guid::Of("store/front door"))` where it is
/// built; what is made while playing gets a new one when it wakes.
class GuidComponent : public Engine::Component {
public:
    const Guid& GetGuid() const { return guid; }
    /// Where another living object has that one already, this one gets a new one instead.
    void SetGuid(const Guid& value);

    void OnWake() override;
    void OnDestroy() override;

private:
    void Claim();
    void Release();
    Guid guid;
};

}  // namespace Trekmont
