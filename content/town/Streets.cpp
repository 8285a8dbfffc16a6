/*
 * Lays the ground of the town and sets houses, shops, lamps and signs on it. A paver walks once
 * round the block and notes the middle of each piece and bend; given a street object it lays the
 * models on the same walk, so the road and the points from RoadRoundTheBlock cannot drift apart.
 * The lots, shops and station are placed from TownPlan instead, so a change to the paver's lengths
 * doesn't move them. Ground models pass through Walkable or Flat, which need a MeshRenderer with
 * its mesh already set.
 */
#include "content/town/Streets.h"

#include <cmath>
#include <string_view>
#include <tuple>

#include "content/data/Palette.h"
#include "content/furniture/Props.h"
#include "content/furniture/Slender.h"
#include "content/town/Countryside.h"
#include "content/town/Hours.h"
#include "content/town/Houses.h"
#include "content/town/TownPlan.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Layers.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/SolidText.h"
#include "engine/scene/Scenes.h"
#include "framework/SceneHelpers/GrassManager.h"
#include "framework/Surfaces/SurfaceIdentity.h"
#include "legacy/Game/City/DayNightLight.h"
#include "legacy/Game/City/LookAtHelper.h"
#include "legacy/Game/City/StreetIdentifier.h"
#include "legacy/Game/People/FurnitureStoreGirl.h"
#include "store/Game/Buildable/BuildableGround.h"
#include "store/Game/StuckTeleport/TownSpawnPoint.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Vec3;
using namespace TownPlan;

// Bend is in degrees: three of them make a corner of 90. A long side is 28 * 4 = 112 units between
// its corners.
constexpr float Piece = 4, Bend = 30;
constexpr int LongSide = 28, ShortSide = 8;  // pieces

/// The meshes are thin: things that fall hard enough to get through land on this, a little below them.
SceneObject& AddBedrock(SceneObject& ground, Vec3 top, Engine::Vec2 size, float yaw = 0) {
    // The box hangs under the given top: for a top at 0 its middle is at -1.012, and it reaches
    // from -0.012 down to -2.012.
    constexpr float Deep = 2, Below = 0.012f;
    auto& bedrock = ground.AddChild("bedrock");
    bedrock.SetLayer(Engine::Layers::Ground);
    bedrock.SetLocalPosition(top - Vec3(0, Below + Deep / 2, 0));
    bedrock.SetLocalEuler({0, yaw, 0});
    bedrock.Add<Engine::BoxCollider>().SetSize({size.x, Deep, size.y});
    return bedrock;
}

/// No furniture can stand there.
void KeepForCars(SceneObject& road) { road.Add<Game::BuildableGround>().buildArea = Game::BuildArea::CantBuildArea; }

SceneObject& Walkable(SceneObject& object) {
    object.SetLayer(Engine::Layers::Ground);
    // The collider takes the mesh from the renderer, so the model must have one by now. The
    // surface is stone until a caller changes it, as AddGrass does.
    object.Add<Engine::MeshCollider>().SetMesh(object.Get<Engine::MeshRenderer>()->mesh);
    object.Add<Trekmont::Surfaces::SurfaceIdentity>().m_Surface = "Stone";
    return object;
}

/// Makes all of it as high as its highest place.
SceneObject& Flat(SceneObject& object) {
    // These are the mesh's own bounds, and the bedrock becomes a child of the object. It therefore
    // follows the object's pose, and also a scale that is set later, as PaveForecourt does.
    const auto& bounds = object.Get<Engine::MeshRenderer>()->mesh->bounds;
    const auto middle = bounds.Centre(), size = bounds.Size();
    AddBedrock(object, {middle.x, bounds.max.y, middle.z}, {size.x, size.z});
    return Walkable(object);
}

/// Where the street turns: road, and pavement on its outer side.
void AddBend(SceneObject& street, Vec3 place, float yaw) {
    auto& bend = Walkable(AddModel(street, "pavement/bend", place, yaw));
    const Vec3 outwards = Engine::FromEuler({0, Bend / 2, 0}) * -Engine::Forward;
    // How wide a wedge of 30 degrees is at this distance from its point: at 4 units it is 2 * 4 *
    // tan(15°), about 2.14. Each box gets the width of its outer edge, so it has no gap there.
    const auto wide = [](float away) { return 2 * away * std::tan(glm::radians(Bend / 2)); };
    // The mark goes on the bedrock of the road and not on the bend, whose mesh holds the pavement
    // too.
    KeepForCars(AddBedrock(bend, outwards * (Road / 2) - Vec3(0, Kerb, 0), {wide(Road), Road}, Bend / 2));
    AddBedrock(bend, outwards * ((Road + Street) / 2), {wide(Street), Street - Road}, Bend / 2);
}

/// Lays the street piece by piece, like somebody walking along it. It only ever turns to the right.
class Paver {
public:
    // Without a street the paver still walks and fills its way, but adds no objects.
    explicit Paver(SceneObject* street) : street(street) {}

    // Each piece is laid round its middle, half a piece ahead of the place reached so far. Runs of
    // more than two pieces get a crossing at index pieces / 2, which is 14 on a long side and 4 on
    // a short one.
    void Straight(int pieces) {
        for (int i = 0; i < pieces; ++i) {
            const Vec3 ahead = Engine::FromEuler({0, heading, 0}) * Engine::Forward;
            const Vec3 middle = place + ahead * (Piece / 2);
            const bool isLong = pieces > 2, isEnd = i == 0 || i == pieces - 1;
            if (street) Lay(middle, i == 0 ? bends : 0, isEnd, isLong && i == pieces / 2);
            // These are the pieces 2, 6, 10 and so on, up to 26 on a long side; the single pieces
            // within a corner get none. An end piece has no pavement on the right, so nobody may
            // be put there.
            if (street && i % 4 == 2) {
                AddWayOut(middle, -Pavement);
                if (!isEnd) AddWayOut(middle, Pavement);
            }
            place += ahead * Piece;
            way.push_back(middle);
        }
        // The count lasts through the single pieces of a corner: they lie 0.003 and 0.006 higher,
        // and the first piece of the next side 0.009. Surfaces that overlap at the bends thus
        // don't share one height. A whole side sets it back to 0.
        if (pieces > 1) bends = 0;
    }
    void Turn() {
        // The bend is laid with the heading from before the turn, so this has to come before the
        // heading changes.
        if (street) AddBend(*street, place, heading + 90);
        way.push_back(place);
        heading += Bend;
        ++bends;
    }
    void Corner() {
        Turn();
        Straight(1);
        // The first turn has already added 30 degrees; half a bend more points to 45, the middle
        // of the corner.
        if (street) Walkable(AddModel(*street, "pavement/corner", place, heading + Bend / 2 + 90));
        Turn();
        Straight(1);
        Turn();
    }
    // In walking order: 72 middles of the sides' pieces and five points for each corner, 92 in
    // all. The last one is back at the starting place, apart from rounding.
    std::vector<Vec3> way;

private:
    // Road and Street are measured from the middle of the street, to the kerb and to the outer
    // edge of the pavement.
    static constexpr float Pavement = (Road + Street) / 2;  // its middle, from that of the street

    /// A player who is stuck gets to the nearest of them.
    void AddWayOut(Vec3 middle, float right) {
        auto& point = street->AddChild("way out");
        const auto ahead = Engine::FromEuler({0, heading, 0});
        point.SetPose(middle + ahead * Engine::Right * right, ahead);
        point.Add<Game::TownSpawnPoint>();
    }

    /// At the ends of a street the corner has the pavement on its inner side.
    void Lay(Vec3 middle, int bendsBefore, bool isEnd, bool crossing) {
        const float above = 0.003f * static_cast<float>(bendsBefore);  // over the piece before the last of them
        const auto beside = [&](float right) {
            return middle + Engine::FromEuler({0, heading, 0}) * Vec3(right, above, 0);
        };
        // The road lies lower than the pavements by the height of the kerb.
        KeepForCars(Flat(AddModel(*street, crossing ? "street/crossing" : "street/road", beside(0) - Vec3(0, Kerb, 0),
                                  heading + 90)));
        Flat(AddModel(*street, "street/pavement", beside(-Pavement), heading + 90));
        if (!isEnd) Flat(AddModel(*street, "street/pavement", beside(Pavement), heading - 90));
    }

    SceneObject* street;
    // Heading 90 runs along x, so the walk starts at the west end of the main street and goes
    // east.
    Vec3 place{West, 0, MainStreet};
    float heading = 90;
    int bends = 0;  // since the last long side
};

std::vector<Vec3> Pave(SceneObject* street) {
    Paver paver(street);
    // Opposite sides must be equally long, or the walk doesn't end where it began.
    for (const int side : {LongSide, ShortSide, LongSide, ShortSide}) {
        paver.Straight(side);
        paver.Corner();
    }
    return paver.way;
}

SceneObject& AddGrass(SceneObject& town, std::string_view model) {
    auto& grass = AddModel(town, model, {}, 0, Trekmont::GrassManager::Grass());
    grass.Get<Engine::MeshRenderer>()->castsShadow = false;
    // Flat has just marked it as stone, so the surface is changed afterwards.
    Flat(grass).Get<Trekmont::Surfaces::SurfaceIdentity>()->m_Surface = "Grass";
    return grass;
}

void AddLand(SceneObject& town) {
    auto& meadow = AddGrass(town, "landscape/meadow");
    meadow.Add<Trekmont::GrassManager>().m_Shininess = 0.3f;
    AddGrass(town, "landscape/lawn");
    AddCountryside(town, meadow.Get<Engine::MeshRenderer>()->mesh->bounds);
}

/// House beside house, the first one with this number.
void FillWithHouses(SceneObject& town, const Lot& lot, int first) {
    int number = first;
    // x is the middle of a house, so it starts half a width in. The test looks at that middle too:
    // a last house may reach beyond the lot's end.
    for (float x = lot.from + HousePlan::Wide / 2; x < lot.to; x += HousePlan::Wide) {
        const auto plan = HousePlan::Numbered(number++);
        AddEndWall(AddHouse(town, plan, lot.At(x), lot.yaw), plan, lot);
    }
}

// The places are middles along the lot, 5 apart and written out by hand; a change of
// HousePlan::Wide won't move them.
void AddShops(SceneObject& town) {
    const std::pair<float, HousePlan> shops[] = {
        {-17.5f, {{"office", "balcony", "hip"}, "#D8CFE0", "plum", "", "window_office"}},
        {-12.5f, {{"shop_wide", "flowers", "cornice"}, "#F5E6C8", "accent", "velmora", "window_clothes", "accent"}},
        {-7.5f, {{"office", "shutters", "dormers"}, "#E9B98F", "navy", "lawyer", "window_office"}},
        {-2.5f,
         {{"shop_wide", "flowers", "balcony", "gable"},
          "#A9C3B4",
          "brick",
          "furniture",
          "window_furniture",
          "coral",
          Hollwick::FurnitureStoreGirl::Name()}},
        {2.5f, {{"shop", "shutters", "hip"}, "#F0DDBB", "plum", "books", "window_books", "mustard"}},
        {7.5f,
         {{"shop_wide", "shutters", "gable"}, "#F2CDBB", "#6F9C6A", "bakery", "window_bakery", "coral", {}, "brick"}},
        {12.5f, {{"shop", "flowers", "bay", "dormers"}, "#BCD0D6", "navy", "flowers", "window_flowers", "navy"}},
        {17.5f, {{"home", "balcony", "cornice"}, "#C98772", "accent"}},
    };
    for (const auto& [x, plan] : shops) AddEndWall(AddHouse(town, plan, Shops.At(x), Shops.yaw), plan, Shops);
}

void AddStreetLamp(SceneObject& lamps, Vec3 place) {
    auto& lamp = AddModel(lamps, "street/street_lamp", place, 180);
    MakeSolidAsSeen(lamp);
    AddLamplight(lamp, "hours/lamp_pool");
    // The halo gets the helper, and the pool of light does not.
    AddLamplight(lamp, "hours/lamp_halo").Add<Hollwick::LookAtHelper>();
    AddStreetBulb(lamp, {0, 3.1f, 0}, 2.6f);
}

/// With the name of the street that runs along x, and of the one that crosses it.
void AddStreetNames(SceneObject& town, Vec3 corner, int along, int across) {
    // The first sign brings the post; the second hangs 0.42 lower on it, turned by 90 degrees, and
    // needs no collider of its own.
    for (const auto& [id, yaw, up] : {std::tuple{along, 0.0f, 0.0f}, {across, 90.0f, -0.42f}}) {
        const bool hasPost = up == 0;
        auto& sign =
            AddModel(town, hasPost ? "pavement/street_name" : "pavement/street_board", corner + Vec3(0, up, 0), yaw);
        if (hasPost) MakeSolidAsSeen(sign);
        // Both faces carry the name, each a little out of the board's middle and turned away from
        // it.
        for (const float side : {0.0f, 180.0f}) {
            auto& letters = sign.AddChild("letters");
            letters.SetLocalPosition({0, 2.41f, side == 0 ? 0.03f : -0.03f});
            letters.SetLocalEuler({0, side, 0});
            letters.SetLocalScale({1, 1, 0.15f});
            letters.Add<Engine::MeshRenderer>().SetSharedMaterial(Cloth("white"));
            letters.Add<Engine::SolidText>().SetFontSize(0.2f);
            letters.Add<Hollwick::StreetIdentifier>().id = id;
        }
    }
}

/// The cars that are for sale stand level with the street, from the garages' wall on.
void PaveForecourt(SceneObject& town) {
    constexpr float From = Cars.from + 12, Wide = (Cars.to - From) / 5, Deep = 2.6f;
    for (int row = 0; row < 3; ++row) {
        for (int i = 0; i < 5; ++i) {
            const auto across = [](int index) { return static_cast<float>(index) + 0.5f; };
            // The middles of the rows are 1.3, 3.9 and 6.5 behind the edge of the street.
            const Vec3 middle = Cars.At(From + across(i) * Wide, across(row) * Deep - (FrontAway - Street));
            // The slab is Piece long, so this scale makes five of them fill the width. Scaling
            // after Flat stretches the bedrock along with it.
            Flat(AddModel(town, "street/pavement", middle, Cars.yaw)).SetLocalScale({Wide / Piece, 1, 1});
        }
    }
}

/// Level with the street, and two ways across the pavement.
void PavePetrolStation(SceneObject& town) {
    constexpr float Over = 0.003f, ToPavement = 3.436f, Drives = 4.3f;
    // Places are given as seen from the pump, before the station is turned to the west.
    const auto add = [&town](const char* model, Vec3 place) -> SceneObject& {
        const auto turned = Engine::FromEuler({0, FacingWest, 0});
        return AddModel(town, model, PetrolPump + turned * place, FacingWest);
    };
    KeepForCars(Flat(add("petrol/forecourt", {0, Over, 0})));
    // The drives aren't made Flat: bedrock level with their highest place would stick out of the
    // lower parts.
    for (const float side : {-Drives, Drives}) KeepForCars(Walkable(add("petrol/drive", {side, 0, ToPavement})));
}

void AddStreetThings(SceneObject& town) {
    constexpr float Edge = Road + 0.5f, Corner = 0.9f;
    auto& lamps = town.AddChild("street lamps");
    lamps.Add<Hollwick::DayNightLight>();
    // Lamps stand 16 apart on one side of each street, and trees on the other side, halfway
    // between them.
    for (float x = West + 6; x < East; x += 16) {
        for (const float street : {MainStreet, BackStreet}) {
            AddStreetLamp(lamps, {x, 0, street + Edge});
            const float tree = x + 8;
            if (street == MainStreet && Cars.from < tree && tree < Cars.to)
                continue;  // the dealer's cars come out there
            AddTree(town, "street/tree", {tree, 0, street - Edge - 0.2f}, x * 40);
        }
    }
    // The values are the ids that the signs hand to StreetIdentifier, so their order matters.
    enum Name { Main, Back, Garden };
    AddStreetNames(town, {West + Corner, 0, MainStreet - Edge}, Main, Garden);
    AddStreetNames(town, {East - Corner, 0, MainStreet - Edge}, Main, Garden);
    AddStreetNames(town, {West + Corner, 0, BackStreet + Edge}, Back, Garden);
    AddStreetNames(town, {East - Corner, 0, BackStreet + Edge}, Back, Garden);
    constexpr float BehindTheBusStop = 2.2f;
    // Each passage stands in the middle of the gap between two neighbouring lots.
    for (const float x : {(Casino.to + Office.from) / 2, (Shops.to + HousesForSale.from) / 2})
        MakeSolid(AddModel(town, "edge/passage", Shops.At(x, BehindTheBusStop), Shops.yaw, Cloth("white", "accent")));
}

}  // namespace

// The points are worked out anew at each call; no scene is needed.
std::vector<Vec3> RoadRoundTheBlock() { return Pave(nullptr); }

void AddStreets(Engine::Scene& scene) {
    auto& town = scene.Add("town");
    AddLand(town);
    Pave(&town.AddChild("street"));
    PaveForecourt(town);
    PavePetrolStation(town);
    AddShops(town);
    FillWithHouses(town, Gardens, 11);
    AddStreetThings(town);
}

}  // namespace Velmora
