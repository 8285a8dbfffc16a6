#include "content/town/CarDealer.h"

#include <string>

#include "content/data/Palette.h"
#include "content/furniture/Props.h"
#include "content/scenes/PlayMode.h"
#include "content/town/Prints.h"
#include "content/town/Talks.h"
#include "content/town/TownPlan.h"
#include "engine/render/Texture.h"
#include "engine/scene/Scenes.h"
#include "legacy/Game/Car/CarStore.h"
#include "legacy/Game/Dialogue/DialogueSystemTrigger.h"
#include "legacy/Game/People/CarSeller.h"

namespace Velmora {

void AddCarDealer(Engine::Scene& scene) {
    struct Model {
        const char *name, *year, *picture, *model, *paint;
        int topSpeed, motorRpm;
    };
    static constexpr Model Models[] = {
        {"Pippa", "2009", "hatch", "car/city", "coral", 165, 5800},
        {"Dorset", "2014", "saloon", "car/saloon", "navy", 190, 6200},
        {"Caravel", "2016", "estate", "car/saloon", "sage", 195, 6000},
        {"Mule", "2012", "pickup", "car/pickup", "mustard", 150, 4800},
        {"Comet", "2021", "sport", "car/city", "brick", 240, 7400},
    };
    const auto& lot = TownPlan::Cars;
    auto& object = AddSaved(scene, "car dealer");
    auto& store = object.Add<Hollwick::CarStore>();
    float x = lot.to - 11.2f;  // beside the garages
    for (const auto& model : Models) {
        Hollwick::Car car;
        car.sprite.texture = Engine::Texture::Load("ui/cars/" + std::string(model.picture) + ".png");
        car.carName = model.name;
        car.year = model.year;
        car.carID = static_cast<int>(store.carList.size());
        car.isTruck = std::string(model.picture) == "pickup";
        car.topSpeed = model.topSpeed;
        car.motorRpm = model.motorRpm;
        store.carList.push_back(car);
        MakeSolid(AddModel(object, model.model, lot.At(x, 4.8f), lot.yaw, Cloth(model.paint, model.paint)));
        auto& sign = AddModel(object, "sale/sale_sign", lot.At(x, 1.7f), lot.yaw, Print("sale"));
        MakeSolid(sign, false);
        store.saleSigns.emplace_back(sign);
        x += 2.25f;
    }
    auto& seller = scene.Add("car seller");
    AddTalkingPerson(seller, 11);
    seller.SetPose(lot.At(lot.to - 0.4f, 0), Engine::FromEuler({0, lot.yaw, 0}));
    seller.Get<Hollwick::DialogueSystemTrigger>()->conversation = "CarSeller";
    seller.Add<Hollwick::CarSeller>();
}

}  // namespace Velmora
