#pragma once

#include "engine/text/Wording.h"
#include "legacy/Game/Skills/SkillTree.h"

namespace Hollwick {

/// The name and description of a skill. The farm's skills share most of their texts along a chain.
struct SkillTexts {
    Engine::Wording name, description, more;

    static SkillTexts Of(const SkillTree::Chain& chain, std::size_t id);
};

}  // namespace Hollwick
