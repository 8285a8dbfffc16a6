/*
 * Runs the same actions at 15, 60 and 240 frames a second and checks that the player gets the same
 * result. The helpers of FrameRateTest each turn one action into a single number, which the first
 * test compares with its value at 60 frames, or with a fixed limit for the lag. The second test
 * lets a ball fly and has Onlooker watch it from inside the frames. Each helper and each round
 * cleans up its input or objects, so that the next measurement starts afresh.
 */
#include <cmath>
#include <functional>
#include <utility>

#include "engine/input/Input.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/Time.h"
#include "engine/ui/Ui.h"
#include "framework/Camera/ILookHandler.h"
#include "framework/_Core/Player.h"
#include "tests/game/FieldPlayTest.h"

namespace Velmora {
namespace {

using Engine::Application;
using Engine::Vec2;
using Engine::Vec3;

/// Measures how fast its object moves from frame to frame.
class Onlooker : public Engine::Component {
public:
    float fastest = 0, slowest = 100;
    Vec3 last{0};
    // The exchange stores the new place while handing back the old one. It also runs in the frames
    // that aren't counted: at first `last` is the origin, and a ball at a height of 20 would seem
    // to leap there in one frame.
    void OnLateFrame() override {
        const Vec3 place = Owner().Position();
        const float speed = glm::distance(place, std::exchange(last, place)) / Engine::Time::Delta();
        if ((age += Engine::Time::Delta()) < 0.2f) return;  // the start doesn't count
        fastest = std::max(fastest, speed);
        slowest = std::min(slowest, speed);
    }

private:
    float age = 0;
};

class FrameRateTest : public FieldPlayTest {
protected:
    static constexpr float Rates[] = {15, 60, 240};

    /// Degrees turned for each degree of input, when one of the frames is long.
    float Turn(float frame) {
        auto& look = *Trekmont::Player::LocalPlayer()->lookHandler;
        float hand = 0, asked = 0;
        // The input is handed out once and then reset to 0, so a second reading, or a frame
        // without new input, turns nothing.
        look.SetLookInput([&hand] { return Vec2(0, std::exchange(hand, 0.0f)); });
        const float before = look.LookAngle().y;
        for (int i = 0; i < 8; ++i) {
            // The fifth frame takes 0.1 seconds whatever the rate. At 60 frames the others ask for
            // 1.5 degrees each and this one for 9, which makes 7 * 1.5 + 9 = 19.5 in all.
            const float seconds = i == 4 ? 0.1f : frame;
            asked += hand = 90 * seconds;
            Application::Step(seconds);
        }
        // Gives a smoothed view time to arrive before the angle is read.
        Play(0.5f, frame);
        look.SetLookInput({});
        return (look.LookAngle().y - before) / asked;
    }
    /// Seconds by which the view lags behind a steady turn.
    float Lag(float frame) {
        auto& look = *Trekmont::Player::LocalPlayer()->lookHandler;
        // The hand turns by 90 degrees a second at any rate, so half a second asks for 45.
        look.SetLookInput([frame] { return Vec2(0, 90 * frame); });
        const float before = look.LookAngle().y;
        Play(0.5f, frame);
        look.SetLookInput({});
        const float seen = look.LookAngle().y - before;
        Play(0.5f, frame);
        // What the view still turns after the hand has stopped is its lag. If 43.2 of 45 degrees
        // were seen in time, that is 0.5 * (1 - 0.96) = 0.02 seconds.
        return 0.5f * (1 - seen / (look.LookAngle().y - before));
    }
    /// Degrees by which the recoil lifts the view.
    float Kick(float frame) {
        auto& look = *Trekmont::Player::LocalPlayer()->lookHandler;
        look.SetLook(0, 0);
        // Looking up is negative, hence the minus in the result. At 15 frames a second the 0.1
        // seconds end in the middle of the second frame, so the kick must not be rounded to whole
        // frames.
        look.AddAdditiveLookOverTime({-0.25f, 0}, 0.1f);
        Play(1, frame);
        return -look.LookAngle().x;
    }
    /// How far a list glides on after a finger that is read sixty times a second.
    float Flick(float frame) {
        constexpr float Reading = 1 / 60.0f, Speed = 1200;
        auto& screen = Engine::Ui::AddScreen("screen");
        auto& list = Engine::Ui::AddScrollArea(screen, "list");
        // The list has to be long, as reaching its end would cut the glide short.
        for (int i = 0; i < 100; ++i) Engine::Ui::AddButton(*list.content, "row", Engine::ControlStyle::Row, "row");
        Application::Step(frame);
        const auto hold = [](float seconds) { Engine::Input::FeedPointer(1, {640, 700 - seconds * Speed}, true); };
        hold(0);
        float read = 0;
        for (float now = 0; now < 0.3f; now += frame) {
            // Feeds all the readings that are due before the frame is played: about four for each
            // frame at 15 frames a second, and one in about four frames at 240.
            for (; read <= now; read += Reading) hold(read);
            Application::Step(frame);
        }
        // `read` is already one reading ahead, so the finger is lifted exactly where it was last
        // held and adds no movement of its own.
        Engine::Input::FeedPointer(1, {640, 700 - (read - Reading) * Speed}, false);
        const float left = list.Offset();
        Play(2, frame);
        const float way = list.Offset() - left;
        screen.Destroy();
        return way;
    }
};

TEST_F(FrameRateTest, ControlsBehaveTheSameAtAnyFrameRate) {
    const struct {
        const char* what;
        std::function<float(float)> measure;
        float tolerance;
    } cases[] = {{"the view follows the hand", [this](float frame) { return Turn(frame); }, 0.01f},
                 {"a shot kicks", [this](float frame) { return Kick(frame); }, 0.05f},
                 {"a list glides", [this](float frame) { return Flick(frame); }, 0.15f}};
    for (const auto& [what, measure, tolerance] : cases) {
        const float usual = measure(1 / 60.0f);
        // The results are compared as a ratio, so a tolerance of 0.15 allows 15 percent.
        for (const float rate : Rates) EXPECT_NEAR(measure(1 / rate) / usual, 1, tolerance) << what << " at " << rate;
    }
    for (const float rate : Rates) EXPECT_LT(Lag(1 / rate), 0.02f) << rate;
}

TEST_F(FrameRateTest, FlyingObjectsMoveSmoothlyAtAnyFrameRate) {
    for (const float rate : Rates) {
        auto& ball = Engine::Scenes::Add("ball");
        ball.SetPosition({0, 20, 0});
        ball.Add<Engine::SphereCollider>();
        auto& body = ball.Add<Engine::Rigidbody>();
        body.SetGravity(false);
        body.SetVelocity({0, 0, 5});
        const auto& seen = ball.Add<Onlooker>();
        Play(0.5f, 1 / rate);
        EXPECT_NEAR(seen.slowest, 5, 0.1f) << rate;
        EXPECT_NEAR(seen.fastest, 5, 0.1f) << rate;
        // Between frames the ball is where physics has put it, a whole number of fixed steps along
        // its way, while Onlooker saw an even movement during the frames.
        const float steps = ball.Position().z / (5 * Engine::Time::FixedDelta);
        EXPECT_NEAR(steps, std::round(steps), 0.01f) << rate;
        ball.SetPosition({0, 30, 0});
        // A very short frame is enough: smoothing must not draw the ball on its way from 20 to 30.
        Application::Step(0.001f);
        EXPECT_EQ(seen.last.y, 30) << "put elsewhere, it is there at once";
        EXPECT_EQ(ball.Position().y, 30);
        ball.Destroy();
    }
}

}  // namespace
}  // namespace Velmora
