/*
 * Puts together the shoppers and the places where they appear. CustomerFigures makes one template
 * per look, and each template runs BuildCustomer, which dresses a walking person and adds hands,
 * basket, speech bubble and shop behaviour. VaryLooks gathers the parts that a generator may swap,
 * finding them by the mesh paths in their names. Recoloured clothes are made once per look and
 * shared by everybody built from it.
 */
#include "content/people/Customers.h"

#include <deque>
#include <string>
#include <string_view>

#include "content/data/Palette.h"
#include "content/furniture/Boxes.h"
#include "content/furniture/Props.h"
#include "content/people/PersonLook.h"
#include "content/people/Sign.h"
#include "engine/animation/Animator.h"
#include "engine/render/Material.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Model.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Theme.h"
#include "engine/ui/Ui.h"
#include "framework/Movement/StepsAside.h"
#include "framework/SaveSystem/SaveableObject.h"
#include "framework/UISystem/ReservedScreenArea.h"
#include "store/Game/Customer/CustomerShop.h"
#include "store/Game/Customer/CustomerSpawnerShop.h"
#include "store/Game/Customer/RandomCustomerGenerator.h"
#include "store/Game/Office/Cashier/MetalBasket.h"
#include "store/UI/CustomerMessages/CustomerSpeechBubble.h"
#include "store/Utility/BoneFollower.h"

namespace Velmora {
namespace {

using Engine::Material;
using Engine::MeshRenderer;
using Engine::SceneObject;
using Engine::Template;

using Materials = std::vector<std::shared_ptr<Material>>;

/// The garment's own material in all colours of the palette.
Materials Recoloured(const Material& original) {
    // A garment whose two colours are equal counts as plain, and its second colour follows the
    // first. Otherwise the trim keeps its original colour in every variant.
    const bool isPlain = original.slots[Material::Main] == original.slots[Material::Second];
    Materials all;
    for (const auto colour : ClothColours) {
        auto material = original.Copy();
        material->slots[Material::Main] = Cloth(colour)->slots[Material::Main];
        if (isPlain) material->slots[Material::Second] = material->slots[Material::Main];
        all.push_back(std::move(material));
    }
    return all;
}

SceneObject& Wear(SceneObject& figure, const std::string& mesh, const std::shared_ptr<Material>& material) {
    // The child is named after the full mesh path, which FindPart searches for.
    auto& object = figure.AddChild(mesh);
    auto& renderer = object.Add<MeshRenderer>();
    renderer.mesh = Engine::Model::LoadMesh(mesh);
    renderer.SetSharedMaterial(material);
    return object;
}

SceneObject* FindPart(const SceneObject& figure, std::string_view part) {
    // Looks at direct children only and returns the first whose name contains the text. The
    // leading slash in the searches ties the match to the start of a part's name, after the
    // folder.
    for (std::size_t i = 0; i < figure.ChildCount(); ++i) {
        if (figure.Child(i).name.find(part) != std::string::npos) return &figure.Child(i);
    }
    return nullptr;
}

/// People without a hat can have any hair, men may have a beard, and everybody wears clothes of any colour.
void VaryLooks(SceneObject& figure, Materials& clothes) {
    auto& looks = figure.Add<Game::RandomCustomerGenerator>();
    // Every figure needs a head, as its first material also colours the added glasses, beard and
    // hair.
    auto& head = *FindPart(figure, "/head")->Get<MeshRenderer>();
    const std::string sex = figure.Get<Engine::Animator>()->model->name + "/";
    const auto& skinAndHair = head.SharedMaterials().front();
    looks.headSkinned = head;

    auto* glasses = FindPart(figure, "/glasses");
    looks.glasses = glasses ? *glasses : Wear(figure, sex + "glasses", skinAndHair);

    auto* beard = FindPart(figure, "/beard");
    if (sex == "man/") looks.beardList = {beard ? *beard : Wear(figure, sex + "beard", skinAndHair)};
    looks.randomizeBeard = true;

    auto* hair = FindPart(figure, "/hair_");
    // With a hat on, the hair stays as it is, and none is added.
    looks.randomizeHair = hair && !FindPart(figure, "/hat_");
    if (looks.randomizeHair) {
        // The hair already worn comes first and stays visible. The others are added inactive, so
        // that only one is seen until a choice is made.
        looks.hairList = {*hair};
        for (const auto& [name, mesh] : figure.Get<Engine::Animator>()->model->meshes) {
            // Leaves out the meshes ending in "_far" and the hair already worn, which would
            // otherwise be in the list twice.
            const bool isHair = name.starts_with("hair_") && !name.ends_with("_far") && sex + name != hair->name;
            if (!isHair) continue;
            looks.hairList.emplace_back(Wear(figure, sex + name, skinAndHair));
            looks.hairList.back()->SetActive(false);
        }
    }

    auto* top = FindPart(figure, "/top_");
    if (!top) top = FindPart(figure, "/dress");
    // With neither top nor dress there is nothing to recolour, and the colour list stays empty.
    if (!top) return;
    looks.upperBodyDressSkinnedMeshRenderer = top->Get<MeshRenderer>();
    // The first figure built from a look fills the list; later ones find it full and reuse the
    // same materials instead of copying the palette again.
    if (clothes.empty()) clothes = Recoloured(*top->Get<MeshRenderer>()->SharedMaterials().front());
    looks.materialList = clothes;
}

SceneObject& AddHand(SceneObject& figure, const char* name, const char* bone) {
    auto& hand = figure.AddChild(name);
    hand.SetLocalPosition({0, 1, 0.2f});
    hand.Add<BoneFollower>().bone = bone;
    return hand;
}

/// In the left hand; the right one takes things.
Game::MetalBasket& AddBasket(SceneObject& figure) {
    auto& hand = AddHand(figure, "basket", "handL");
    // Set on the hand that carries the basket, not on the one that takes things.
    hand.Get<BoneFollower>()->hangs = true;
    auto& basket = Boxes::AddMetalBasket(hand);
    basket.Owner().SetLocalPosition({0, -0.45f, 0});
    basket.Owner().SetLocalEuler({0, -90, 0});  // its front is what others see
    return basket;
}

void BuildCustomer(SceneObject& object, int look, Materials& clothes) {
    // Has to come first: the animator and the body parts that the next two lines read come from
    // here.
    AddWalkingPerson(object, look);
    object.Get<Engine::Animator>()->states = ShopperMovements();
    VaryLooks(object, clothes);
    object.Add<Trekmont::StepsAside>();

    auto& hands = object.Add<Game::CustomerHands>();
    // The palm is a child of the following hand, so its shift and half turn are kept relative to
    // the hand as it moves.
    hands.handPoint = AddHand(object, "hand", "handR").AddChild("palm");
    hands.handPoint->SetLocalPosition({0, -0.07f, 0});
    hands.handPoint->SetLocalEuler({0, 0, 180});  // what he takes rests on his fingers
    hands.metalBasket = AddBasket(object);

    auto& customer = object.Add<Game::CustomerShop>();
    customer.gender = IsWomansLook(look) ? Game::PersonType::Woman : Game::PersonType::Man;
    customer.customerSpechBubble = AddSpeechBubble(object).Get<UI::CustomerSpeechBubble>();
    // It takes all sorts: a few are careless, some are impatient.
    customer.throwRandomProduct = look % 7 == 3;
    // Habits depend on the look's number alone, so the same look behaves alike each time. Looks 1,
    // 6 and 11 give up at a full cashier, looks 2, 8 and 14 at full fitting rooms, and look 26
    // would do both.
    customer.ifCashierPointsFullThrowAllPointsAnGoExit = look % 5 == 1;
    customer.ifFittingRoomPointsFullThrowAllPointsAnGoExit = look % 6 == 2;
    // Takes the name the object has at this moment, so it must be set before the figure is built.
    object.Add<Trekmont::SaveableObject>().m_PrefabID = object.name;
}

}  // namespace

const std::vector<Engine::Ref<const Template>>& CustomerFigures() {
    static const auto figures = [] {
        // A deque leaves its elements where they are when it grows, so the references collected in
        // the list stay valid. Being static, the templates last as long as the list does.
        static std::deque<Template> templates;
        std::vector<Engine::Ref<const Template>> made;
        for (int look = 0; look < PersonLookCount(); ++look) {
            const auto clothes = std::make_shared<Materials>();
            // Holds the shared list by value, so the materials live on with the template and pass
            // from one build to the next. The look is copied as well, since the loop variable is
            // gone by the time the builder runs.
            const auto build = [look, clothes](SceneObject& object) { BuildCustomer(object, look, *clothes); };
            made.emplace_back(templates.emplace_back("Customer " + std::to_string(look), build));
        }
        return made;
    }();
    return figures;
}

void AddCustomers(Engine::Scene& scene, const std::vector<Engine::Vec3>& places) {
    auto& object = scene.Add("customers");
    auto& spawner = object.Add<Game::CustomerSpawnerShop>();
    spawner.customerPrefabs = CustomerFigures();
    for (const auto place : places) {
        auto& point = object.AddChild("spawn point");
        // Only the sign of z matters: a place at 12 looks along positive z, one at -12 along
        // negative z. A place at zero would have no direction to look in.
        point.SetPose(place, Engine::LookRotation({0, 0, place.z}));  // those who leave look up the street
        spawner.spawnPoints.emplace_back(point);
    }
}

SceneObject& AddSpeechBubble(SceneObject& figure, float height) {
    constexpr float Tall = 76, Tail = 26;
    auto& object = AddSign(figure, "speech bubble", height + 0.22f, {1200, 120});

    auto& bubble = Engine::Ui::AddObject(object, "bubble");
    bubble.Get<Engine::Rect>()->At({0.5f, 0.5f}).Sized(200, Tall);
    const auto white = Engine::Theme::GetColour("surfaceRaised");
    auto& tail = Engine::Ui::AddBox(bubble, "tail", {.fill = white, .radius = 5});
    tail.Owner().Get<Engine::Rect>()->At({0.5f, 0}, {0, 2}).Sized(Tail, Tail);
    // The square is turned by 45 degrees about its middle, so that one corner points out of the
    // bubble. It is 26 wide and thus nearly 37 across its corners, of which the part outside the
    // face forms the tail.
    tail.Owner().Get<Engine::Rect>()->pivot = {0.5f, 0.5f};
    tail.Owner().SetLocalEuler({0, 0, 45});
    // A radius of half the height, 38 of 76, makes both ends half circles. The fill is the same as
    // the tail's, so no seam shows between them.
    auto& face = Engine::Ui::AddBox(bubble, "face", {.fill = white, .radius = Tall * 0.5f});
    face.Owner().Get<Engine::Rect>()->Fill();
    auto& text = Engine::Ui::AddLabel(bubble, "text", "", 34);
    text.align = Engine::Align::Centre;
    text.Owner().Get<Engine::Rect>()->Fill();
    // Only the inner bubble is hidden. The speech part sits on the outer object, which stays
    // active.
    bubble.SetActive(false);

    bubble.Add<Trekmont::UISystem::ReservedScreenArea>().rank = Trekmont::UISystem::ReservedScreenArea::Rank::Floating;

    auto& speech = object.Add<UI::CustomerSpeechBubble>();
    speech.speechText = text;
    speech.speechTextParent = bubble.Get<Engine::Rect>();
    speech.tail = tail.Owner().Get<Engine::Rect>();
    object.Get<Engine::Canvas>()->inFront = true;  // it is wider than a door
    return object;
}

}  // namespace Velmora
