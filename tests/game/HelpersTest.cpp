/*
 * Checks small helpers for poses, text, numbers, lists, picture files and the lookup of items and
 * buildables. Tests that need preferences, the screen, files or expected errors run on the
 * PlayTest fixture, while the pose and id tests do without it. Items and buildables are looked up
 * through static functions, so those tests fill a local database and call Initialize before they
 * ask for anything.
 */
#include <set>

#include "engine/render/Texture.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/storage/Preferences.h"
#include "engine/testing/PlayTest.h"
#include "engine/ui/Ui.h"
#include "framework/Building/Placeable.h"
#include "framework/Building/PlaceableDatabase.h"
#include "framework/Inventory/ItemReferences.h"
#include "framework/Utilities/IdGenerator.h"
#include "legacy/Game/UI/ScrollViewContent.h"
#include "legacy/Game/UI/ScrollViewContentSetting.h"
#include "legacy/Game/UI/ScrollViewContentTemplate.h"
#include "legacy/Utility/ExtensionMethods.h"
#include "legacy/Utility/GameUtility.h"
#include "legacy/Utility/ListArrayExtensions.h"
#include "legacy/Utility/ReverseHelperZumo.h"
#include "legacy/Utility/ScreenShotUtility.h"
#include "legacy/Utility/TransformExtensions.h"

namespace Velmora {
namespace {

using Engine::Vec3;

class HelpersTest : public Engine::PlayTest {};

TEST(TransformExtensions, ChangeOnePartOfAPose) {
    Engine::SceneObject object("moved"), other("other");
    object.SetPosition({1, 2, 3});
    object.SetLocalScale({2, 2, 2});
    TransformExtensions::SetPositionY(object, 5);
    TransformExtensions::SetScaleZ(object, 4);
    EXPECT_EQ(object.Position(), Vec3(1, 5, 3));
    EXPECT_EQ(object.LocalScale(), Vec3(2, 2, 4));
    TransformExtensions::SnapTo(other, object);
    EXPECT_EQ(other.Position(), Vec3(1, 5, 3));
    TransformExtensions::ResetTransformation(object);
    EXPECT_EQ(object.Position(), Vec3(0));
    EXPECT_EQ(object.LocalScale(), Vec3(1));
}

TEST_F(HelpersTest, TextIsReshapedOnlyForRightToLeftLanguages) {
    const std::string word = "سلام";
    // Only the exact value "ar" turns reshaping on. An empty value, capitals or an added region
    // leave the text as it is.
    for (const char* locale : {"", "en", "AR", "ar-SA"}) {
        Engine::Preferences::SetString("PLAYER_LOCALE", locale);
        EXPECT_EQ(ReverseHelperZumo::RTL(word), word) << locale;
    }
    Engine::Preferences::SetString("PLAYER_LOCALE", "ar");
    // The tags keep their places, and only the word between them is turned round. Its four letters
    // become three signs, because lam and alef are joined into one.
    EXPECT_EQ(ReverseHelperZumo::RTL("<b>" + word + "</b>"), "<b>ﻡﻼﺳ</b>");
    // A closed pair is reversed together with its brackets, so {xy} becomes }yx{. The last bracket
    // has no partner, and the text from there on stays as it is.
    EXPECT_EQ(ReverseHelperZumo::ReverseSpecialCharacters("a{xy}b<cd>[open"), "a}yx{b>dc<[open");
    // Reverses whole characters. Turning the bytes round would break the emoji and the accented
    // letter, which take several bytes each.
    EXPECT_EQ(ReverseHelperZumo::Reverse("a😀é"), "é😀a");
}

TEST_F(HelpersTest, ColoursAmountsAndPathsAreWrittenAsText) {
    // Half of 255 is 127.5, which is rounded up to 128, or 80 in hexadecimal.
    EXPECT_EQ(GameUtility::SetColor("x", {1, 0.5f, 0, 1}), "<color=#FF8000FF>x</color>");
    EXPECT_EQ(GameUtility::ConvertToDialoguePriceText(1250, {1, 1, 1}), "<color=#FFFFFFFF>$1,250</color>");
    // From 1000 on the amount is divided by 1000 and loses its dollar sign. It has one or two
    // decimals: 1.999 is rounded to 2.00 and shown as 2.0, and 12.345 becomes 12.35. Negative
    // amounts are written in full.
    const std::pair<int, const char*> amounts[] = {
        {-5000, "-$5000"}, {999, "$999"}, {1000, "1.0K"}, {1999, "2.0K"}, {12345, "12.35K"}};
    for (const auto& [amount, text] : amounts) EXPECT_EQ(GameUtility::GetMoneyValueK(amount), text);
    // Spaces at both ends go, double ones become one, and capitals also work for letters outside
    // ASCII.
    EXPECT_EQ(GameUtility::MakeBigFirstLetters(" hello  élan world "), "Hello Élan World");

    const std::vector<Vec3> path{{1, -2.5f, 0.1f}, {0, 3, 1e-3f}};
    const auto data = GameUtility::ConvertVectorListToString(path);
    // A semicolon follows each vector, the last one included.
    EXPECT_EQ(data, "1,-2.5,0.1;0,3,0.001;");
    EXPECT_EQ(GameUtility::ConvertStringToVectorList(data), path);
    // Entries that can't be read are left out instead of raising an error. The first has only two
    // numbers, and the second has none.
    EXPECT_TRUE(GameUtility::ConvertStringToVectorList("1,2;a,b,c;").empty());
}

TEST_F(HelpersTest, HelpersInterpolateFindNearestPointsAndReorderLists) {
    EXPECT_FLOAT_EQ(ExtensionMethods::SmoothStepLerp(2, 10, 0.5f), 1);
    // Smoothing leaves the middle where it is: 0.5 stays 0.5, so the result is 2 + 8 * 0.5 = 6.
    EXPECT_EQ(ExtensionMethods::SmoothStepLerp(Vec3(2), Vec3(10), 0.5f), Vec3(6));
    // Times past the end count as 1. Without this limit the usual curve 3t² - 2t³ would fall back
    // to 0 at 1.5.
    EXPECT_FLOAT_EQ(ExtensionMethods::SmoothStepLerpTime(1.5f), 1);

    const std::vector<Vec3> points{{5, 0, 0}, {1, 0, 0}, {0, 0, 1}};
    // In space the second and the third point are equally far away, and the later one is expected.
    EXPECT_EQ(ExtensionMethods::GetClosestVector2From(Vec3(0), points), points[2]);
    EXPECT_THROW(ExtensionMethods::GetClosestVector2From(Vec3(0), {}), std::invalid_argument);

    std::vector<char> letters{'a', 'b', 'c', 'd'};
    // The target index counts before the element is taken out. Removing 'a' moves the rest down by
    // one, so target 2 becomes 1 and 'a' lands between 'b' and 'c'.
    ListArrayExtensions::Move(letters, 0, 2);
    EXPECT_EQ(letters, (std::vector<char>{'b', 'a', 'c', 'd'}));
    // Here the element itself is given instead of its index. Moving towards the front needs no
    // correction of the target.
    ListArrayExtensions::Move(letters, 'd', 0);
    EXPECT_EQ(letters, (std::vector<char>{'d', 'b', 'a', 'c'}));
    std::vector<int> numbers{3, 0, 2};
    // In a list of int the first argument could be an index or an element. It is read as an index:
    // 3 moves behind 0. As the element 0, it would have left the list unchanged.
    ListArrayExtensions::Move(numbers, 0, 2);
    EXPECT_EQ(numbers, (std::vector<int>{0, 3, 2}));
    letters.clear();
    EXPECT_THROW(ListArrayExtensions::RemoveRandom(letters), std::out_of_range);
}

TEST_F(HelpersTest, BuildsAListOfChoices) {
    using namespace Hollwick;
    struct Choices : ScrollViewContent {
        std::vector<std::pair<int, int>> clicked;
        // Records the clicks, so the test can see both who was clicked and how often.
        void ButtonClick(int entry, int button) override { clicked.emplace_back(entry, button); }
    };
    const Engine::Template row("ChoiceRow", [](Engine::SceneObject& object) {
        object.Require<Engine::Rect>();
        auto& entry = object.Add<ScrollViewContentTemplate>();
        entry.nameText = Engine::Ui::AddLabel(object, "name", "");
        entry.priceText = Engine::Ui::AddLabel(object, "price", "");
        // The 7 is the number that ButtonClick later gets as its second argument; the first is the
        // index of the row.
        entry.buttons = {{7, &Engine::Ui::AddButton(object, "buy", Engine::ControlStyle::Plain, "Buy")}};
    });
    auto& object = Engine::Ui::AddScreen("choices");
    auto& choices = object.Add<Choices>();
    choices.contentPrefab = row;
    choices.contentTransform = object;
    for (int i = 0; i < 2; ++i) choices.SpawnContentPrefabs({"$5", {}, "Hat", {}}, i);
    choices.UpdateTemplate({"", {}, "Shoe", {}}, 1);
    EXPECT_EQ(choices.Templates()[0]->nameText->Text(), "Hat");
    EXPECT_EQ(choices.Templates()[1]->nameText->Text(), "Shoe");
    // An empty price hides its label instead of leaving a gap with no text.
    EXPECT_FALSE(choices.Templates()[1]->priceText->Owner().ActiveSelf());
    choices.Templates()[1]->buttons[0].button->Click();
    EXPECT_EQ(choices.clicked, (std::vector{std::pair(1, 7)})) << "once, though it was filled twice";
}

TEST_F(HelpersTest, EveryPhotographGetsAFileOfItsOwn) {
    using Engine::Files;
    // One red and one blue pixel. The low alpha of the second matters below, because PPM has no
    // place for it.
    const Engine::Texture photo(2, 1, {255, 0, 0, 255, 0, 0, 255, 9});
    const auto folder = ScreenShotUtility::Folder();
    // Takes the numbers 0 and 2, so the new files have to fill the gap at 1 and then skip to 3.
    for (const char* older : {"screen_2x1_0.jpg", "screen_2x1_2.jpg"}) Files::Replace(folder / older, "older");

    std::vector<std::string> names;
    for (int i = 0; i < 3; ++i) names.push_back(ScreenShotUtility::SaveTextureToFile(photo).filename().string());
    EXPECT_EQ(names, (std::vector<std::string>{"screen_2x1_1.jpg", "screen_2x1_3.jpg", "screen_2x1_4.jpg"}));
    EXPECT_EQ(Files::ReadText(folder / "screen_2x1_2.jpg"), "older");
    // Decodes the file to show that it really holds a picture. The colours aren't compared, since
    // JPEG doesn't keep them exactly.
    const auto again = Engine::Texture::Decode(*Files::Read(folder / names[0]), "photograph");
    ASSERT_TRUE(again);
    EXPECT_EQ(again->Width(), 2);

    const auto plain = ScreenShotUtility::SaveTextureToFile(photo, ScreenShotUtility::Format::PPM);
    ScreenShotUtility::SaveTextureToFile(photo, ScreenShotUtility::Format::PNG);  // waits for the file above
    // The length is given because the pixels contain zero bytes, at which a plain literal would
    // end. It is 11 bytes of header and 2 * 3 bytes of colour, 17 in all.
    const std::string wanted("P6\n2 1\n255\n\xFF\0\0\0\0\xFF", 17);
    EXPECT_EQ(Files::ReadText(plain), wanted);
}

TEST_F(HelpersTest, CutsASpriteOutOfItsPicture) {
    Engine::Texture sheet(20, 4);
    // Marks the first byte of the pixel at x = 3, y = 2. Each row has 20 pixels of 4 bytes, so
    // this is byte 172, and it must come first in the cut-out.
    sheet.Pixels()[4 * (2 * 20 + 3)] = 77;
    // The two points are opposite corners, so the width is 13.5 - 3 = 10.5, which is rounded to
    // 10. The helper in GameUtility cuts 14.9 - 3 = 11.9 down to 11 instead.
    const auto cut = ScreenShotUtility::SpriteToTexture2D(&sheet, {{3, 2}, {13.5f, 4}});
    EXPECT_EQ(cut->Width(), 10) << "halves go to the even number";
    EXPECT_EQ(cut->Height(), 2);
    EXPECT_EQ(cut->Pixels().front(), 77);
    EXPECT_EQ(GameUtility::SpriteToTexture(sheet, {{3, 2}, {14.9f, 4}})->Width(), 11) << "broken pixels are cut off";
    ExpectError("no sprite");
    EXPECT_EQ(ScreenShotUtility::SpriteToTexture2D(nullptr, {}), nullptr);
}

TEST_F(HelpersTest, UnknownItemsAreTheNullItem) {
    using namespace Trekmont;
    ExpectError("No item database asset found");
    // Without a database the answer is nullptr and an error. With one, as below, an unknown name
    // gives the item called Empty, so callers meet two kinds of nothing.
    EXPECT_EQ(ItemDatabase::GetItemById(1), nullptr);

    ItemDatabase items;
    items.m_Categories = {{"Food", {{1, "Apple", "", "Fruit"}, {2, "Bread", "", ""}}}};
    items.m_ItemTags = {"Fruit"};
    items.Initialize();
    EXPECT_EQ(ItemDatabase::GetItemByName("Bread")->m_Id, 2);
    EXPECT_EQ(ItemDatabase::GetItemByName("Stone")->m_Name, "Empty");
    EXPECT_EQ(ItemDatabase::GetRandomItemFromCategory("Drinks"), nullptr);
    EXPECT_EQ(ItemReference("Bread"), ItemReference(2));
    EXPECT_EQ(ItemReference("Stone").ToString(), "Empty");
    // An index past the end gives the last item.
    EXPECT_EQ(ItemDatabase::GetItemAtIndex(99)->m_Name, "Bread");
    EXPECT_EQ(ItemDatabase::GetItemNamesFullPath(), (std::vector<std::string>{"Empty", "Food/Apple", "Food/Bread"}));
    EXPECT_EQ(ItemDatabase::GetAllTags(), (std::vector<std::string>{"Untagged", "Fruit"}));
}

TEST_F(HelpersTest, DuplicateBuildableNameDoesNotHideLaterBuildables) {
    using namespace Trekmont;
    const auto piece = [](const char* name, int id) {
        return [=](Engine::SceneObject& object) {
            auto& placeable = object.Add<BuildingSystem::Placeable>();
            placeable.m_PlaceableName = name;
            placeable.m_PlaceableId = id;
        };
    };
    // The door has no name of its own and is found by the name of its template instead.
    const Engine::Template wall("wall", piece("Wall", 1)), copy("wall copy", piece("Wall", 2)),
        door("door", piece("", 3));
    PlaceableDatabase database;
    database.m_PlaceableCategories = {{"Basic", {&wall, nullptr, &copy}}, {"More", {&door}}};
    database.Initialize();
    // Of two pieces with the same name, the first one is found. The second must not stop the door
    // in the next category from being registered.
    EXPECT_EQ(PlaceableDatabase::GetPlaceableByName("Wall"), &wall);
    EXPECT_EQ(PlaceableDatabase::GetPlaceableByName("door"), &door);
    EXPECT_EQ(PlaceableReference(3).ToString(), "door");
    // The missing entry in the middle keeps its place, so the copy has index 2, not 1.
    EXPECT_EQ(PlaceableDatabase::GetIndexInCategory(2, "Basic"), 2);
}

TEST(IdGenerator, GeneratedIdsRarelyRepeat) {
    std::set<int> numbers;
    std::set<std::string> words;
    for (int i = 0; i < 50; ++i) {
        numbers.insert(Trekmont::IdGenerator::GenerateIntegerId());
        words.insert(Trekmont::IdGenerator::GenerateStringId());
    }
    // The ids are random, so one repeat among the 50 is allowed.
    EXPECT_GE(numbers.size(), 49u);
    EXPECT_GE(words.size(), 49u);
    EXPECT_TRUE(std::ranges::all_of(words, [](const auto& word) { return word.size() == 5; }));
    // A set is sorted, so its first and last element are enough to check the range of all numbers.
    // The upper end is excluded.
    EXPECT_TRUE(*numbers.begin() >= -9'999'999 && *numbers.rbegin() < 9'999'999);
}

}  // namespace
}  // namespace Velmora
