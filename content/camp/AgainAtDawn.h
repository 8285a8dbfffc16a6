#pragma once

#include <string>

#include "engine/scene/Component.h"

namespace Velmora {

/// Every dawn another such item lies there, unless its place is taken.
class AgainAtDawn : public Engine::Component {
public:
    std::string m_Item;
    int m_Count = 1;

    void OnEnable() override;

private:
    void Lay();
};

}  // namespace Velmora
