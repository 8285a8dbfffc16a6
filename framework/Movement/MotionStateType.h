#pragma once

namespace Trekmont {

/// How a character moves. The numbers are stored in saved games.
enum class MotionStateType : int { Idle = 0, Walk = 10, Run = 20, Slide = 30, Crouch = 40, Jump = 50, Airborne = 60 };

}  // namespace Trekmont
