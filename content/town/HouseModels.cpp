/*
 * Holds the list of house models, each an advert paired with a building plan. Model turns a full
 * price into multiples of a base amount, and sees from the plan whether there is a garage. The
 * list is built at the first call and shared from then on, and other code picks a model by its
 * place in it.
 */
#include "content/town/HouseModels.h"

namespace Velmora {
namespace {

using enum Hollwick::HouseFeature;
using enum Hollwick::HouseScuareMeter;
using enum Hollwick::HouseType;

/// In base amounts: what a house costs, and the share of it that its owner wants for a day.
constexpr float PriceUnit = 30'000, DailyShare = 2.2f;

HouseModel Model(float price, const char* title, Hollwick::HouseScuareMeter gross, Hollwick::HouseFeature rooms,
                 Hollwick::HouseType type, HousePlan plan) {
    HouseModel model;
    // A price of 48'500 gives 48'500 / 30'000 = 1.617 base amounts, and a commission of 1.617 *
    // 2.2 = 3.557. Despite the names, neither is a number out of a hundred.
    model.info.buyPricePercent = price / PriceUnit;
    model.info.comissionPricePercent = model.info.buyPricePercent * DailyShare;
    model.info.advertTitleText = title;
    model.info.gross = gross;
    model.info.roomNumber = rooms;
    model.info.houseType = type;
    model.info.furnished = Hollwick::HouseFurnitureStatus::NotFurnitured;
    // The first part decides, so a garage has to be listed first, and a plan needs at least one
    // part: front() of an empty list is undefined. It has to be read before the move below, which
    // may leave the plan empty.
    const bool hasGarage = plan.parts.front() == "garage";
    model.info.haveGarage = hasGarage ? Hollwick::HouseGarageStatus::HasGarage : Hollwick::HouseGarageStatus::NoGarage;
    model.plan = std::move(plan);
    return model;
}

}  // namespace

/// In the order in which they stand in the streets.
const std::vector<HouseModel>& HouseModels() {
    // The index is the model number that plots are built with, so a model put in between would
    // turn the houses after it into others. There are 19, numbered 0 to 18; those with a garage
    // are 3, 9 and 17.
    static const std::vector models{
        Model(48'500, "Cottage", Yuz, BirArtiBir, Separate, {{"home", "hip"}, "#F0DDBB", "accent"}),
        Model(61'000, "Small house", Yuz, BirArtiIki, Separate, {{"home", "dormers"}, "#BCD0D6", "navy"}),
        Model(79'900, "Tall house", YuzAltmis, BirArtiIki, Apartment,
              {{"home", "shutters", "shutters", "cornice"}, "#A9C3B4", "brick"}),
        Model(87'000, "House with garage", IkiYuz, BirArtiUc, Separate,
              {{"garage", "flowers", "gable"}, "#F5E6C8", "accent"}),
        Model(71'200, "Brick house", YuzKirkBes, IkiArtiUc, Separate, {{"home", "flowers", "hip"}, "#C98772", "navy"}),
        Model(128'000, "House with balcony", UcYuz, IkiArtiUc, Villa,
              {{"home", "balcony", "dormers"}, "#F2CDBB", "#6F9C6A"}),
        Model(52'000, "Cottage", Yuz, BirArtiBir, Separate, {{"home", "gable"}, "#E9B98F", "plum"}),
        Model(93'000, "Tall house", YuzYetmisBes, BirArtiUc, Apartment,
              {{"home", "flowers", "shutters", "hip"}, "#D8CFE0", "plum"}),
        Model(66'500, "Small house", YuzKirkBes, BirArtiIki, Separate,
              {{"home", "shutters", "cornice"}, "#F5E6C8", "brick"}),
        Model(102'000, "House with garage", IkiYuz, IkiArtiUc, Separate,
              {{"garage", "bay", "hip"}, "#BCD0D6", "accent"}),
        Model(145'000, "Villa", UcYuzElli, IkiArtiBes, Villa, {{"home", "bay", "balcony", "gable"}, "#F0DDBB", "navy"}),
        Model(58'000, "Cottage", Yuz, BirArtiIki, Separate, {{"home", "hip"}, "#A9C3B4", "#8A5F45"}),
        Model(84'000, "House with bay window", YuzAltmis, BirArtiUc, Separate,
              {{"home", "bay", "dormers"}, "#E9B98F", "accent"}),
        Model(75'000, "Brick house in town", YuzKirkBes, BirArtiUc, Apartment,
              {{"home", "shutters", "gable"}, "#C98772", "#6F9C6A"}),
        Model(310'000, "Villa", BesYuzAltmis, IkiArtiBes, Villa,
              {{"home", "balcony", "bay", "dormers"}, "#F5E6C8", "plum"}),
        Model(69'000, "Small house", Yuz, BirArtiIki, Separate, {{"home", "flowers", "cornice"}, "#F2CDBB", "navy"}),
        Model(97'500, "House with balcony", IkiYuz, IkiArtiUc, Separate,
              {{"home", "balcony", "hip"}, "#D8CFE0", "brick"}),
        Model(112'000, "House with garage", IkiYuz, IkiArtiUc, Separate,
              {{"garage", "shutters", "dormers"}, "#F0DDBB", "brick"}),
        Model(88'000, "Tall house", YuzAltmis, BirArtiUc, Apartment,
              {{"home", "shutters", "flowers", "gable"}, "#BCD0D6", "#8A5F45"}),
    };
    return models;
}

}  // namespace Velmora
