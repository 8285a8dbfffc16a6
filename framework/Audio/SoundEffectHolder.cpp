/*
 * Searches the table from the front and returns a pointer into it, which holds only until the
 * table changes.
 */
#include "framework/Audio/SoundEffectHolder.h"

#include <algorithm>

namespace Trekmont {

const SoundEffect* SoundEffectHolder::GetEffectByID(SoundEffectType type) const {
    const auto found = std::ranges::find(soundEffects, type, &SoundEffect::effectType);
    return found == soundEffects.end() ? nullptr : &*found;
}

}  // namespace Trekmont
