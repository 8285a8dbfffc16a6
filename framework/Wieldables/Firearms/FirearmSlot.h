#pragma once

#include <utility>

#include "engine/core/Event.h"
#include "engine/core/Ref.h"

namespace Trekmont::WieldableSystem {

/// A place on a firearm for one part of a kind. A part that comes in sends the one before it away.
template <class Part>
class FirearmSlot {
public:
    Engine::Event<> onChanged;

    void Set(Part& part) {
        if (m_Part == &part) return;
        const auto previous = std::exchange(m_Part, Engine::Ref<Part>(part));
        if (previous) previous->Detach();
        onChanged();
    }
    Part* Get() const { return m_Part.Get(); }
    Part* operator->() const { return m_Part.operator->(); }

private:
    Engine::Ref<Part> m_Part;
};

}  // namespace Trekmont::WieldableSystem
