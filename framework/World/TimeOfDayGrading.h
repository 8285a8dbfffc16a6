#pragma once

#include "engine/scene/Component.h"

namespace Trekmont::WorldManagement {

/// Gives the picture the mood of the hour: fresh in the morning, plain at noon, and drawn together around the lamps
/// towards closing time.
class TimeOfDayGrading : public Engine::Component {
public:
    void OnFrame() override;
};

}  // namespace Trekmont::WorldManagement
