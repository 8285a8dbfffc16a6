#pragma once

namespace Trekmont {

/// What kind of usable object something is. Flags.
enum class InteractionType : int {
    None = 0,
    Default = 1,
    Door = 2,
    Collectable = 4,
    Paintable = 8,
    Trash = 16,
    StorageBox = 32,
};
constexpr InteractionType operator|(InteractionType a, InteractionType b) {
    return static_cast<InteractionType>(static_cast<int>(a) | static_cast<int>(b));
}

enum class InteractInputTypeEnum : int { GetKeyDown = 0, GetKey = 1 };

}  // namespace Trekmont
