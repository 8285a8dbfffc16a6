/*
 * Photographs the furniture of the store's catalogue and of the houses, and writes the pictures to
 * build/pictures. Nothing is compared; the files are the result. Take handles one piece at a time,
 * from placing it to removing it again, and names the file after the picture that the catalogue
 * shows now.
 */
#include <algorithm>
#include <cmath>
#include <filesystem>
#include <string>

#include "content/town/HouseFurniture.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Renderer.h"
#include "engine/render/Texture.h"
#include "engine/scene/Template.h"
#include "engine/storage/Files.h"
#include "store/ScriptableObjects/Furnitures/BaseFurnitureScriptableObject.h"
#include "tests/game/GamePlayTest.h"
#include "tests/game/ShopFloor.h"

namespace Velmora {
namespace {

using Engine::Scenes;
using Engine::Vec3;

/// Takes the catalogue's pictures of furniture; art/README.md says where they go.
class FurniturePictureTest : public GamePlayTest {
protected:
    void SetUp() override {
        // Skipping here also keeps the test's body from running, so an ordinary run neither loads
        // the shop nor writes files.
        if (!PicturesAreWanted()) GTEST_SKIP();
        GamePlayTest::SetUp();
        Scenes::Register("Floor", Game::ShopFloor::Build);
        Load("Floor");
    }

    /// `picture` is the one that the catalogue uses.
    void Take(const Engine::Template& piece, const Engine::Texture& picture) {
        // The piece stands far above the shop, away from its furniture, and the camera looks at
        // its centre from 2 above and 5 to the side.
        constexpr Vec3 HighAbove{0, 100, 0}, Eye{0, 2, -5};
        constexpr float Aside = 152;
        constexpr int Side = 1024;
        auto& object = piece.Make(HighAbove, Engine::FromEuler({0, Aside, 0}));
        Frames(1);                                                        // clocks show the time
        if (auto* queue = object.Find("queue")) queue->SetActive(false);  // markings on the floor
        const auto seen = object.GetAllInChildren<Engine::MeshRenderer>();
        // Starts from a real box instead of an empty one, which might pull the origin into the
        // bounds. The piece needs at least one renderer.
        auto bounds = seen.front()->WorldBounds();
        for (const auto* renderer : seen) bounds.Include(renderer->WorldBounds());
        auto& camera = Scenes::Active().Add("photographer").Add<Engine::Camera>();
        camera.Owner().SetPose(bounds.Centre() + Eye, Engine::LookRotation(-Eye));
        const float reach = glm::length(bounds.Size()) * 0.65f;
        // The angle grows with the piece so that it fills the picture alike. With a diagonal of 2,
        // reach is 1.3 and the eye is 5.39 away, which gives about 46 degrees. The order matters:
        // 16 / 9 in brackets would be a whole-number division and give 1.
        camera.fieldOfView = glm::degrees(2 * std::atan(reach / glm::length(Eye) * 16 / 9));
        Engine::Lighting::Current() = Engine::Lighting::Studio();
        Engine::Lighting::Current().hasBackground = false;
        Engine::Lighting::Current().exposure = 1.25f;  // as bright as on paper
        const auto photo = Engine::Renderer::Photograph(camera, Side, Side);
        // Makes one flat file name of a path: "/a/b.png" becomes "a-b.png".
        auto name = std::filesystem::path(picture.name).relative_path().string();
        std::ranges::replace(name, '/', '-');
        std::filesystem::create_directories("build/pictures");
        Engine::Files::Replace("build/pictures/" + name, photo->EncodePng());
        // The next piece is made in the same spot, so this one and its camera have to be gone by
        // then.
        object.Destroy();
        camera.Owner().Destroy();
        Frames(1);
    }
};

TEST_F(FurniturePictureTest, CataloguePicturesOfAllFurnitureAreTaken) {
    for (const auto& entry : ContainerManager::Instance->baseFurnituresScriptableObjects->allFurnitureDataList)
        Take(*entry->furnitureData.prefab, *entry->furnitureData.marketIcon.texture);
    for (const auto& piece : HouseFurniture().furnitures) Take(*piece.prefab, *piece.sprite.texture);
}

}  // namespace
}  // namespace Velmora
