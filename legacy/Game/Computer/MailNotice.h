#pragma once

#include "engine/scene/Component.h"
#include "engine/text/Wording.h"

namespace Hollwick {

/// Tells the player of a new letter wherever he is.
class MailNotice : public Engine::Component {
public:
    void OnEnable() override;
    void OnStart() override;

private:
    void Announce(const Engine::Wording& news);

    float lastChime = -1;
};

}  // namespace Hollwick
