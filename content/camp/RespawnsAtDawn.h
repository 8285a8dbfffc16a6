#pragma once

#include <string>

#include "engine/scene/Component.h"

namespace Velmora {

/// Puts another such item there every dawn, unless its place is taken.
class RespawnsAtDawn : public Engine::Component {
public:
    std::string m_Item;
    int m_Count = 1;

    void OnEnable() override;

private:
    void Lay();
};

}  // namespace Velmora
