#pragma once

#include <algorithm>
#include <vector>

#include "engine/core/Object.h"
#include "engine/core/Ref.h"

namespace Trekmont::WieldableSystem {

/// The objects that forbid an action at the moment. One is enough; an object that is gone forbids nothing any more.
class Blockers {
public:
    void Register(const Engine::Object& blocker) {
        if (!Has(blocker)) blockers.emplace_back(blocker);
    }
    void Unregister(const Engine::Object& blocker) {
        std::erase_if(blockers, [&](const auto& known) { return known == &blocker; });
    }
    bool Any() const {
        return std::ranges::any_of(blockers, [](const auto& known) { return static_cast<bool>(known); });
    }

private:
    bool Has(const Engine::Object& blocker) const {
        return std::ranges::any_of(blockers, [&](const auto& known) { return known == &blocker; });
    }
    std::vector<Engine::Ref<const Engine::Object>> blockers;
};

}  // namespace Trekmont::WieldableSystem
