/*
 * Opens the gallery of widgets and takes pictures of it in English and Arabic, for somebody to
 * look at. What can be checked without an eye is checked here: the title changes sides with the
 * reading direction, and the widgets are drawn in a single call.
 */
#include "content/scenes/GalleryScene.h"
#include "engine/scene/Scenes.h"
#include "engine/testing/PlayTest.h"
#include "engine/ui/Interface.h"
#include "engine/ui/Ui.h"

using namespace Engine;

class GalleryTest : public PlayTest {
protected:
    GalleryTest() : PlayTest(true) {}
    void TakePictures(const std::string& name) {
        for (const float place : {0.0f, 1.0f}) {
            // 0 is the top of the scroll area and 1 its bottom; the view gets a moment to settle
            // before each picture.
            Scenes::FindFirst<ScrollArea>()->SetPosition(place);
            Play(0.3f, 0.1f);
            TakePicture(name + (place == 0 ? "-top" : "-bottom"));
        }
    }
};

/// The look itself is judged by eye, in the pictures.
TEST_F(GalleryTest, WidgetsShowInBothReadingDirectionsWithASingleDrawCall) {
    Scenes::Register("Gallery", Velmora::BuildGallery);
    Load("Gallery");
    TakePictures("gallery-english");
    const float title = Scenes::FindObject("title")->Get<Rect>()->ScreenPosition().x;
    // Left of 640 in English and right of it in Arabic, so the page is really mirrored.
    EXPECT_LT(title, 640);

    Press("language");
    Frames(1);
    TakePictures("gallery-arabic");
    EXPECT_GT(Scenes::FindObject("title")->Get<Rect>()->ScreenPosition().x, 640);
    Scenes::FindFirst<ScrollArea>()->SetPosition(0);  // scrolls away from the colours, which are pictures
    Draw();
    EXPECT_EQ(Interface::DrawCalls(), 1);
}

TEST_F(GalleryTest, LayoutsShowInBothReadingDirections) {
    Scenes::Register("Gallery", Velmora::BuildGallery);
    Load("Gallery");
    for (const std::string language : {"english", "arabic"}) {
        for (const std::string page : {"1", "2", "3", "4", "5", "6"}) {
            Press("page " + page);
            Play(0.3f, 0.1f);
            TakePicture("layout-" + page + "-" + language);
        }
        // The button switches between the two languages, so the second round shows Arabic and the
        // last press returns to English.
        Press("language");
        Frames(1);
    }
}
