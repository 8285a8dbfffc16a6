/*
 * A fixed clip whose player is told to wait m_Delay seconds first.
 */
#pragma once

#include "framework/Audio/SimpleSound.h"

namespace Trekmont {

class DelayedSound : public SimpleSound {
public:
    float m_Delay = 0;

    float Delay() const override { return m_Delay; }
};

}  // namespace Trekmont
