#pragma once

#include "engine/scene/Component.h"

namespace Hollwick {

/// Tells the player of a new letter wherever he is.
class MailNotice : public Engine::Component {
public:
    void OnEnable() override;
    void OnStart() override;

private:
    void Announce();

    float lastChime = -1;
};

}  // namespace Hollwick
