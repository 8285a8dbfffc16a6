#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// Plants that can be walked through. None grows out of rocks and trunks; one that would grow through something built
/// is hidden for as long as that stands.
class Undergrowth : public Engine::Component {
public:
    void OnEnable() override;
    void OnStart() override;
    void OnFrame() override;

private:
    bool mayChange = false;
};

}  // namespace Velmora
