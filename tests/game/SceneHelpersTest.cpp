/*
 * Tests single helpers in small scenes put together in code: lights, a follower, a camera, a lid,
 * named events, clothing and a hint. Each test builds its objects, lets game time pass where the
 * helper needs it, and reads the result from plain scene data such as intensities, poses, weights
 * or mesh indices. Most objects come from a throwaway template whose function sets up the
 * components.
 */
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Model.h"
#include "engine/render/Texture.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/scene/Tween.h"
#include "engine/testing/PlayTest.h"
#include "engine/ui/Label.h"
#include "framework/Body/BodyClothing.h"
#include "framework/Effects/LightEffect.h"
#include "framework/Events/TMQFloatEventsListener.h"
#include "framework/Motion/AnimatedObjectCover.h"
#include "framework/SceneHelpers/ChildOfConstraint.h"
#include "framework/UISystem/TutorialMessage.h"
#include "legacy/Game/City/VirtualCameraController.h"

namespace Trekmont {
namespace {

using Engine::SceneObject;

class SceneHelpersTest : public Engine::PlayTest {
protected:
    static SceneObject& Make(const std::function<void(SceneObject&)>& build) {
        // The template is a temporary, gone when this returns, while the object it built stays in
        // the scene. The build function has run by then, so it may capture locals of the test by
        // reference.
        return Engine::Template("thing", build).Make();
    }
};

TEST_F(SceneHelpersTest, LightsFadeInAndPulseOnce) {
    auto& lamp = Make([](SceneObject& object) {
        object.AddChild("bulb").Add<Engine::Light>();
        auto& effect = object.Add<LightEffect>();
        effect.m_Intensity = 2;
        effect.m_Pulse = {.Enabled = true, .Duration = 1, .IntensityAmplitude = 1};
    });
    auto& effect = *lamp.Get<LightEffect>();
    const auto& light = *lamp.GetInChildren<Engine::Light>();
    EXPECT_EQ(light.intensity, 0);
    effect.Play(true);
    Play(0.25f);
    EXPECT_GT(light.intensity, 0.5f);
    EXPECT_LT(light.intensity, 2.5f);
    Play(0.27f);
    // After 0.25 + 0.27 s the pulse of one second is about at its middle, and the intensity at its
    // top of 2 * (1 + 1) = 4. Another 1.2 s go past its end, and the light must be out by itself.
    EXPECT_NEAR(light.intensity, 4, 0.1f);
    Play(1.2f);
    EXPECT_FALSE(effect.IsPlaying());
    EXPECT_EQ(light.intensity, 0);
    effect.Play(false);
    Frames(1);
    EXPECT_NEAR(light.intensity, 2, 0.1f);
    effect.Stop(false);
    Frames(1);
    EXPECT_EQ(light.intensity, 0);
}

TEST_F(SceneHelpersTest, ConstrainedObjectKeepsItsOffsetFromItsParent) {
    auto& parent = Engine::Scenes::Add("parent");
    const auto& follower = Make([&](SceneObject& object) {
        // With no custom offset, the distance of 2 along z at the start is what must be kept. The
        // parent's turn by 90 degrees swings it to (2, 0, 0), and its move by 1 makes (3, 0, 0).
        object.SetPosition({0, 0, 2});
        auto& follow = object.Add<ChildOfConstraint>();
        follow.m_Parent = parent;
        follow.m_CustomOffset = false;
    });
    parent.SetPose({1, 0, 0}, Engine::FromEuler({0, 90, 0}));
    Frames(1);
    EXPECT_NEAR(glm::distance(follower.Position(), {3, 0, 0}), 0, 1e-4f);
    EXPECT_NEAR(follower.Euler().y, 90, 0.01f);
}

TEST_F(SceneHelpersTest, CameraThatWasMovedKeepsItsTargetInView) {
    auto& target = Engine::Scenes::Add("target");
    target.SetPosition({0, 0, 5});
    auto& controller = *Make([](SceneObject& object) {
                            auto& camera = object.AddChild("camera");
                            camera.SetActive(false);
                            object.Add<Hollwick::VirtualCameraController>().vCam1 = camera.Add<Engine::Camera>();
                        }).Get<Hollwick::VirtualCameraController>();
    const auto& camera = controller.vCam1->Owner();
    controller.CameraMove({1, 0, 0}, target, 0.5f, Engine::Ease::Linear);
    // The first second covers the move of half a second. In the next one the camera has arrived
    // and the target jumps to x = 4, so it must go on turning without leaving its place.
    for (const float x : {0.0f, 4.0f}) {
        target.SetPosition({x, 0, 5});
        Play(1);
        EXPECT_GT(glm::dot(camera.Forward(), glm::normalize(target.Position() - camera.Position())), 0.999f) << x;
    }
    EXPECT_EQ(camera.Position(), Engine::Vec3(1, 0, 0));
}

TEST_F(SceneHelpersTest, LidStartsClosingFromItsCurrentAngle) {
    auto& chest = Make([&](SceneObject& object) {
        auto& cover = object.Add<AnimatedObjectCover>();
        cover.m_Cover = object.AddChild("lid");
        cover.m_OpenRotationOffset = {-90, 0, 0};
    });
    auto& cover = *chest.Get<AnimatedObjectCover>();
    cover.DoOpenAnimation();
    Play(0.5f);
    cover.DoCloseAnimation();
    Frames(1);
    // The closing began halfway up. A lid that jumped to its closed angle first would stand near 0
    // here.
    EXPECT_GT(Engine::Angle(cover.m_Cover->LocalRotation(), Engine::NoRotation), 30) << "from where it is";
    Play(1.1f);
    EXPECT_NEAR(Engine::Angle(cover.m_Cover->LocalRotation(), Engine::NoRotation), 0, 0.5f);
}

TEST_F(SceneHelpersTest, ListenersReceiveDeclaredEventsByName) {
    auto& tool = Make([](SceneObject& object) {
        object.Add<TMQEventHandler>().Declare({"On Equip", "On Shoot"});
        auto& sight = object.AddChild("sight");
        sight.Add<LightEffect>();
        auto& relay = sight.Add<TMQFloatEventsListener>();
        relay.m_Events.emplace_back().m_EventNames = {"On Shoot", "On Equip"};
    });
    float relayed = 0;
    tool.Find("sight")->Get<TMQFloatEventsListener>()->m_Events[0].m_Event.Add(nullptr,
                                                                               [&](float value) { relayed += value; });
    auto& listener = *tool.Find("sight")->Get<LightEffect>();
    float heard = 0;
    // Listening twice to "On Equip" gives two calls of 3, so 6. "On Sleep" isn't declared by the
    // handler, so its 100 goes nowhere. The relay names both declared events and gets 3 + 10 = 13.
    for (const auto* name : {"On Equip", "On Equip", "On Sleep"}) {
        TMQEventHandler::Listen(listener, name, [&heard](float value) { heard += value; });
    }
    auto& events = *tool.Get<TMQEventHandler>();
    events.TriggerAction("On Equip", 3);
    events.TriggerAction("On Shoot", 10);
    events.TriggerAction("On Sleep", 100);
    EXPECT_EQ(heard, 6);
    EXPECT_EQ(relayed, 13);
    TMQEventHandler::Listen(Engine::Scenes::Add("alone").Add<LightEffect>(), "On Equip", {});
}

TEST_F(SceneHelpersTest, BodyWearsASinglePieceOfClothingPerRegion) {
    using enum BodySystem::ClothingType;
    auto& body = Make([](SceneObject& object) {
        for (const auto* piece : {"shirt", "coat", "bag"}) {
            object.AddChild(piece).Add<Engine::MeshRenderer>().mesh = Engine::Model::LoadMesh("goods_paper_bag");
        }
        // The coat's "open" is a blend shape that is set on other pieces too, which the test sees
        // on the bag. The last entry names a child that doesn't exist.
        object.Add<BodySystem::BodyClothing>().m_Clothing = {{"shirt", 1, Torso, {}},
                                                             {"coat", 2, Torso, {"open", "missing"}},
                                                             {"bag", 3, Hands, {}},
                                                             {"lost", 4, Head, {}}};
    });
    auto& clothes = *body.Get<BodySystem::BodyClothing>();
    const auto worn = [&](const char* piece) { return body.Find(piece)->ActiveSelf(); };
    const auto opened = [&] { return body.Find("bag")->Get<Engine::MeshRenderer>()->BlendWeight(0); };
    EXPECT_FALSE(worn("shirt"));
    // Item 4 has no child and item 5 no entry, and both must be passed over. The coat comes last
    // and takes the torso from the shirt.
    for (const int item : {1, 3, 4, 5, 2}) clothes.ShowClothing(item);
    EXPECT_FALSE(worn("shirt"));
    EXPECT_TRUE(worn("coat") && worn("bag"));
    EXPECT_EQ(opened(), 100);
    clothes.HideClothing(Torso);
    EXPECT_EQ(opened(), 0);
    clothes.HideAllClothing();
    EXPECT_FALSE(worn("bag"));
}

/// Two triangles: one uses the left half of the picture, the other the right half.
TEST_F(SceneHelpersTest, ClothesHideTheBodyWhereTheyCoverIt) {
    auto skin = std::make_shared<Engine::Mesh>();
    for (const float side : {0.0f, 0.7f}) {
        // The texture coordinates run from 0 to 0.2 across for the first triangle and from 0.7 to
        // 0.9 for the second, so each stays clear of the border at 0.5 between the mask's two
        // pixels.
        for (const Engine::Vec2 corner : {Engine::Vec2(0, 0), {0.2f, 0}, {0, 0.9f}}) {
            skin->indices.push_back(static_cast<std::uint32_t>(skin->vertices.size()));
            skin->vertices.push_back({.position = {corner, side}, .uv = corner + Engine::Vec2(side, 0)});
        }
    }
    skin->Finish();
    const auto mask = [](bool left, bool right) {
        // Dark means covered, and the mask holds this in the first channel of each pixel.
        const auto shade = [](bool covers) -> std::uint8_t { return covers ? 0 : 255; };
        return std::make_shared<Engine::Texture>(
            2, 1, std::vector<std::uint8_t>{shade(left), 0, 0, 255, shade(right), 0, 0, 255});
    };
    auto& person = Make([&](SceneObject& object) {
        auto& body = object.AddChild("body");
        body.Add<Engine::MeshRenderer>().mesh = skin;
        auto& clothing = object.Add<BodySystem::BodyClothing>();
        clothing.m_BodyTransform = body;
        using enum BodySystem::ClothingType;
        clothing.m_Clothing = {{"coat", 1, Torso, {}, {}, mask(true, false)},
                               {"hat", 2, Head, {}, {}, nullptr},
                               {"gloves", 3, Hands, {}, {}, mask(false, false)},
                               {"boots", 4, Feet, {}, {}, mask(false, true)}};
    });
    auto& clothes = *person.Get<BodySystem::BodyClothing>();
    const auto seen = [&] { return person.Find("body")->Get<Engine::MeshRenderer>()->mesh->indices; };
    const std::vector<std::uint32_t> whole{0, 1, 2, 3, 4, 5}, rightHalf{3, 4, 5};
    // Coat, hat and gloves take up three places, the hat even without a mask, so the mask of the
    // boots is left out and the right half stays. Once the hat is off, the boots count and the
    // body is covered entirely.
    for (const int item : {1, 2, 3, 4}) clothes.ShowClothing(item);
    EXPECT_EQ(seen(), rightHalf) << "the fourth piece covers nothing";
    clothes.HideClothing(BodySystem::ClothingType::Head);
    EXPECT_TRUE(seen().empty());
    clothes.HideAllClothing();
    EXPECT_EQ(seen(), whole);
}

TEST_F(SceneHelpersTest, HintShowsOnlyWhenThePlayerIsNearAndFacesIt) {
    auto& eye = Engine::Scenes::Add("eye");
    eye.Add<Engine::Camera>();
    auto& object = Engine::Scenes::Add("hint");
    object.SetPosition({0, 0, 2});
    auto& text = object.Add<Engine::Label>();
    text.colour = {1, 0.5f, 0};
    auto& hint = object.Add<UISystem::TutorialMessage>();
    hint.m_MaxDistance = 3;
    hint.m_TransitionSpeed = 10;
    const auto isRead = [&](Engine::Vec3 place, float yaw, float pitch = 0) {
        eye.SetPose(place, Engine::FromEuler({pitch, yaw, 0}));
        // At this transition speed a second is enough for the text to settle, so the test doesn't
        // measure it halfway.
        Play(1);
        return text.colour.a > 0.5f;
    };
    // With the default limits the hint is read at 80 degrees to the side but not at 100, when it
    // lies behind the eye. The third call stands 4 away with 3 allowed.
    EXPECT_TRUE(isRead({0, 0, 0}, 80));
    EXPECT_FALSE(isRead({0, 0, 0}, 100));
    EXPECT_FALSE(isRead({0, 0, -2}, 0));
    EXPECT_TRUE(isRead({0, 0, 0}, 0));
    EXPECT_NEAR(text.colour.g, 0.5f, 0.01f) << "its own colour";
    hint.m_MaxAside = 20;
    EXPECT_TRUE(isRead({0, 0, 0}, 15));
    EXPECT_FALSE(isRead({0, 0, 0}, 25));
    hint.m_MaxUpOrDown = 12;
    // Pitch counts in both directions: 10 lies within the limit of 12, while 15 and -15 are beyond
    // it.
    EXPECT_TRUE(isRead({0, 0, 0}, 0, 10));
    EXPECT_FALSE(isRead({0, 0, 0}, 0, 15)) << "he looks down, and it is at the top of the screen";
    EXPECT_FALSE(isRead({0, 0, 0}, 0, -15)) << "he looks up, and the keys for thumbs lie over it";
}

}  // namespace
}  // namespace Trekmont
