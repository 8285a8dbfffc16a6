#pragma once

#include "engine/storage/Value.h"

namespace Trekmont {

/// A component whose state belongs to the saved game. The order, count and kinds of its members are its file format:
/// new ones are added at the end, and LoadMembers takes a shorter list from an older save.
class ISaveableComponent {
public:
    virtual ~ISaveableComponent() = default;
    virtual void LoadMembers(const Engine::ValueList& members) = 0;
    virtual Engine::ValueList SaveMembers() = 0;
};

}  // namespace Trekmont
