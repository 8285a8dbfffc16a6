#pragma once

#include "framework/UISystem/MessagePlace.h"

namespace Trekmont::UISystem {

/// On a page: while it is shown, messages come where they leave it free, and can answer it.
class MovesMessages : public Engine::Component {
public:
    MessagePlace::Spot spot;

    void OnEnable() override;
    void OnDisable() override { hold.reset(); }

private:
    MessagePlace::Hold hold;
};

}  // namespace Trekmont::UISystem
