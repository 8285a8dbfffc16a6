#pragma once

#include "framework/Input/Focus.h"

namespace Hollwick {

/// For developers: F3 gives money and skips a week, F4 clears the view for a photo, F7 stops the clock. O and P ask a
/// question, whose answer is logged.
class TownAdminKeys : public Engine::Component {
public:
    void OnFrame() override;

private:
    void ToggleInterface();
    static void Ask(const char* question);

    Trekmont::Focus::Hold closedAllUI;
};

}  // namespace Hollwick
