#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// Plants that one walks through. None grows out of rocks and trunks, or through what is built there, for as long as it
/// stands.
class Undergrowth : public Engine::Component {
public:
    void OnEnable() override;
    void OnStart() override;
    void OnFrame() override;

private:
    bool mayChange = false;
};

}  // namespace Velmora
