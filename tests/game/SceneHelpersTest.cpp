#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Model.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/testing/PlayTest.h"
#include "framework/Body/BodyClothing.h"
#include "framework/Effects/LightEffect.h"
#include "framework/Events/NamedEvents.h"
#include "framework/Motion/AnimatedObjectCover.h"

namespace Trekmont {
namespace {

using Engine::SceneObject;
using Engine::Vec3;

class SceneHelpersTest : public Engine::PlayTest {
protected:
    static SceneObject& Make(const std::function<void(SceneObject&)>& build) {
        return Engine::Template("thing", build).Make();
    }
};

TEST_F(SceneHelpersTest, LightsComeAndGoSoftly) {
    auto& lamp = Make([](SceneObject& object) {
        object.AddChild("bulb").Add<Engine::Light>();
        auto& effect = object.Add<LightEffect>();
        effect.m_Intensity = 2;
    });
    auto& effect = *lamp.Get<LightEffect>();
    const auto& light = *lamp.GetInChildren<Engine::Light>();
    EXPECT_EQ(light.intensity, 0);
    effect.Play(true);
    Play(0.25f);
    EXPECT_NEAR(light.intensity, 1, 0.1f);
    Play(0.3f);
    EXPECT_EQ(light.intensity, 2);
    effect.Stop(true);
    Play(0.25f);
    EXPECT_NEAR(light.intensity, 1, 0.1f);
    Play(0.3f);
    EXPECT_EQ(light.intensity, 0);
    effect.Play(false);
    Frames(1);
    EXPECT_NEAR(light.intensity, 2, 0.1f);
    effect.Stop(false);
    Frames(1);
    EXPECT_EQ(light.intensity, 0);
}

TEST_F(SceneHelpersTest, ALidOpensAndShutsFromWhereItIs) {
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
    EXPECT_GT(Engine::Angle(cover.m_Cover->LocalRotation(), Engine::NoRotation), 30) << "from where it is";
    Play(1.1f);
    EXPECT_NEAR(Engine::Angle(cover.m_Cover->LocalRotation(), Engine::NoRotation), 0, 0.5f);
}

TEST_F(SceneHelpersTest, EventsAreHeardByName) {
    auto& tool = Make([](SceneObject& object) {
        object.Add<NamedEvents>().Declare({"On Equip", "On Shoot"});
        object.AddChild("sight").Add<LightEffect>();
    });
    auto& listener = *tool.Find("sight")->Get<LightEffect>();
    float heard = 0;
    for (const auto* name : {"On Equip", "On Equip", "On Sleep"}) {
        NamedEvents::Hear(listener, name, [&heard](float value) { heard += value; });
    }
    auto& events = *tool.Get<NamedEvents>();
    events.Trigger("On Equip", 3);
    events.Trigger("On Shoot", 10);
    events.Trigger("On Sleep", 100);
    EXPECT_EQ(heard, 6);
    NamedEvents::Hear(Engine::Scenes::Add("alone").Add<LightEffect>(), "On Equip", {});
}

TEST_F(SceneHelpersTest, WearsOnePieceForEachRegion) {
    using enum BodySystem::ClothingType;
    auto& body = Make([](SceneObject& object) {
        for (const auto* piece : {"shirt", "coat", "bag"}) {
            object.AddChild(piece).Add<Engine::MeshRenderer>().mesh = Engine::Model::LoadMesh("goods_paper_bag");
        }
        object.Add<BodySystem::BodyClothing>().m_Clothing = {{"shirt", 1, Torso, {}},
                                                             {"coat", 2, Torso, {"open", "missing"}},
                                                             {"bag", 3, Hands, {}},
                                                             {"lost", 4, Head, {}}};
    });
    auto& clothes = *body.Get<BodySystem::BodyClothing>();
    const auto worn = [&](const char* piece) { return body.Find(piece)->ActiveSelf(); };
    const auto opened = [&] { return body.Find("bag")->Get<Engine::MeshRenderer>()->BlendWeight(0); };
    EXPECT_FALSE(worn("shirt"));
    for (const int item : {1, 3, 4, 5, 2}) clothes.ShowClothing(item);
    EXPECT_FALSE(worn("shirt"));
    EXPECT_TRUE(worn("coat") && worn("bag"));
    EXPECT_EQ(opened(), 100);
    clothes.HideClothing(Torso);
    EXPECT_EQ(opened(), 0);
    clothes.HideAllClothing();
    EXPECT_FALSE(worn("bag"));
}

}  // namespace
}  // namespace Trekmont
