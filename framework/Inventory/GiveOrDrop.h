#pragma once

namespace Trekmont {

class ICharacter;

/// Puts new items into what the character carries; those that find no room fall before its feet.
void GiveOrDrop(const ICharacter& character, int itemId, int amount);

}  // namespace Trekmont
