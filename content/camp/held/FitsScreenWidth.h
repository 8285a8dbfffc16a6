#pragma once

#include "engine/scene/Component.h"

namespace Velmora {

/// Moves away from the eyes where the screen is too narrow to show it from side to side.
class FitsScreenWidth : public Engine::Component {
public:
    float m_Distance = 0;     // from the eyes, in metres, on a wide screen
    float m_NeededWidth = 0;  // of the screen, for each bit of its height

    void OnFrame() override;
};

}  // namespace Velmora
