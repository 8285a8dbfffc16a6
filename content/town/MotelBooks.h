#pragma once

#include "content/computer/ComputerParts.h"

namespace Velmora {

/// The same faces in the books and at work.
struct MotelLooks {
    static constexpr int Receptionist = 9, Cleaner = 2;
};

/// Rooms, income, staff and adverts of the motel, a tab for each.
ComputerParts::Window& AddMotelBooks(Engine::SceneObject& parent);

}  // namespace Velmora
