#pragma once

#include "legacy/Game/City/Dollar.h"

namespace Velmora {

/// A banknote that somebody has lost in the town: the lucky find larger ones.
class LuckyFind : public Hollwick::Dollar {
public:
    void OnTriggerEnter(Engine::Collider& other) override;
};

}  // namespace Velmora
