#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// Hides its buttons outside the shop: nobody exchanges gems in the menu, in the town or in the wood.
class ShownInShop : public Engine::Component {
public:
    void OnWake() override { OnFrame(); }
    void OnFrame() override;
};

}  // namespace Velmora
