#pragma once

#include "framework/Input/Focus.h"

namespace Hollwick {

/// For those who make the game: F3 makes rich and a week older, F4 clears the view for a photo, F7 stops the clock.
class TownAdminKeys : public Engine::Component {
public:
    void OnFrame() override;

private:
    void ToggleInterface();

    Trekmont::Focus::Hold closedAllUI;
};

}  // namespace Hollwick
