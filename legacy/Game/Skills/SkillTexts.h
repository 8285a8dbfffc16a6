#pragma once

#include "engine/text/Wording.h"
#include "legacy/Game/Skills/SkillTree.h"

namespace Hollwick {

/// What a skill is called, and what it is good for. The farm's say so for a whole chain, and count.
struct SkillTexts {
    Engine::Wording name, description, more;

    static SkillTexts Of(const SkillTree::Chain& chain, std::size_t id);
};

}  // namespace Hollwick
