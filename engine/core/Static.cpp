#include "engine/core/Static.h"

#include <vector>

namespace Engine {
namespace {

/// A function's static, because other files' statics register before this file's are made.
std::vector<std::function<void()>>& Resets() {
    static auto* resets = new std::vector<std::function<void()>>;
    return *resets;
}

}  // namespace

void Statics::OnReset(std::function<void()> reset) { Resets().push_back(std::move(reset)); }

void Statics::ResetAll() {
    for (auto& reset : Resets()) reset();
}

}  // namespace Engine
