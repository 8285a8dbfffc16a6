#pragma once

#include <string>

namespace Engine {

/// For warnings that would otherwise come in every frame: the same text is logged once, until the next reset.
void WarnOnce(const std::string& text);

}  // namespace Engine
