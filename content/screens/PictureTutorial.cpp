/*
 * Builds the sheet of a lesson: two numbered pictures side by side, a text below and two buttons
 * at the bottom. VisualTutorialUI on the canvas runs the page, while VisualTutorialUI_Template on
 * the sheet holds the parts to be filled, such as the title, the images and the text. Pictures and
 * text each get a canvas group, collected in lesson.stages in the order in which they are to
 * appear. The sheet starts inactive, and title, text and images are empty until a lesson fills
 * them.
 */
#include "content/screens/PictureTutorial.h"

#include "content/screens/ScreenParts.h"
#include "content/screens/WindowParts.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"
#include "legacy/Game/Tutorial/VisualTutorialUI.h"
#include "legacy/Game/Tutorial/VisualTutorialUI_Template.h"

namespace Velmora {

using Engine::Rect;
using Engine::SceneObject;
using Engine::Theme;
using Engine::Ui;

namespace {

// Plain references to images that belong to the scene, so they are valid only as long as those
// objects are.
struct NumberedPicture {
    Engine::Image &itself, &faint;
};

/// Faintly visible before it appears, so that the sheet doesn't begin blank.
NumberedPicture AddNumberedPicture(SceneObject& row, int number) {
    constexpr float Corner = 18;
    const Engine::BoxStyle ground{.fill = Theme::GetColour("surfaceSunken"), .radius = Corner};
    auto& place = Ui::AddBox(row, "place", ground).Owner();
    place.Add<Engine::StackItem>().grow = 1;
    const auto addImage = [&place](const char* name) -> Engine::Image& {
        auto& image = Ui::AddObject(place, name).Add<Engine::Image>();
        image.cornerRadius = Corner;
        image.Owner().Get<Rect>()->Fill();
        return image;
    };
    // Built before the real picture, so it lies beneath and is covered once that one is fully
    // visible. Both fill the same place with the same corners, or the faint one would show at the
    // edges.
    auto& faint = addImage("faint picture");
    faint.colour.a = 0.25f;
    auto& image = addImage("picture");
    // A radius of 22 is half of the badge's 44, which makes it a circle.
    Engine::BoxStyle disc{.fill = Theme::GetColour("surfaceDark"), .radius = 22};
    auto& badge = Ui::AddBox(place, "badge", disc).Owner();
    badge.Get<Rect>()->At({0, 1}, {14, -14}).Sized(44, 44);
    auto& text = Ui::AddLabel(badge, "number", std::to_string(number), 20, "textOnDark");
    text.align = Engine::Align::Centre;
    text.Owner().Get<Rect>()->Fill();
    return {image, faint};
}

}  // namespace

void AddPictureTutorial(SceneObject& screen) {
    constexpr float PictureHeight = 284;
    auto& canvas = ScreenParts::AddCanvas(screen, "picture tutorial", 22);
    auto& tutorial = canvas.Add<Hollwick::VisualTutorialUI>();
    const auto sheet = WindowParts::AddSheet(canvas, "lesson", "", {980, 548}, WindowParts::SheetHead::Title);
    sheet.root.SetActive(false);
    tutorial.page = sheet.root;
    auto& lesson = sheet.root.Add<Hollwick::VisualTutorialUI_Template>();
    tutorial.sheet = lesson;
    lesson.canvasGroup = sheet.root.Add<Engine::CanvasGroup>();
    lesson.tutorialHeaderText = sheet.title;
    // The order of the calls is the order of the stages: first picture, second picture, text. Each
    // object gets its own canvas group, so it can be faded without touching the others.
    const auto addStage = [&lesson](SceneObject& object) {
        lesson.stages.emplace_back(object.Add<Engine::CanvasGroup>());
    };

    auto& pictures = Ui::Row(sheet.page, "pictures", 20);
    pictures.Get<Rect>()->Sized(0, PictureHeight);
    pictures.Get<Engine::Stack>()->across = Engine::Stack::Place::Stretch;
    // The label is created before the pictures are, but the row for them already exists, so the
    // text still stands below it.
    auto& text = Ui::AddLabel(sheet.page, "text", "", 21, "text", false);
    text.wraps = true;
    text.alignVertical = Engine::AlignVertical::Top;
    text.smallestSize = 17;
    text.Owner().Get<Rect>()->Sized(0, 74);
    lesson.tutorialText = text;
    for (int i = 0; i < 2; ++i) {
        const auto picture = AddNumberedPicture(pictures, i + 1);
        (i == 0 ? lesson.Image1 : lesson.Image2) = picture.itself;
        (i == 0 ? lesson.faint1 : lesson.faint2) = picture.faint;
        // Only the real picture becomes a stage. The faint one stays outside the group and remains
        // visible while the picture has yet to appear.
        addStage(picture.itself.Owner());
    }
    // Added after the loop so that the words are the third and last stage.
    addStage(text.Owner());

    auto& bottom = Ui::Row(sheet.page, "bottom");
    bottom.Get<Rect>()->Sized(0, 56);
    bottom.Get<Engine::Stack>()->along = Engine::Stack::Place::End;
    // Both buttons answer to Return and have the same size, as they are meant to take turns. They
    // mustn't be active together, or one key press would concern both; the lesson gets their
    // objects so that it can switch them.
    const auto finish = [](Engine::Button& button) -> Engine::Button& {
        button.key = Engine::KeyCode::Return;
        button.Owner().Get<Rect>()->Sized(200, 56);
        return button;
    };
    auto& goOn = finish(Ui::AddButton(bottom, "Go on", Engine::ControlStyle::Plain, {"Talk", "Continue"}));
    ScreenParts::AddClickSound(goOn);
    // Goes to the tutorial and not to the lesson, as the component on the canvas is the one that
    // runs the stages.
    goOn.OnClick.Add(&tutorial, &Hollwick::VisualTutorialUI::ShowAll);
    lesson.goOn = goOn.Owner();
    auto& gotIt = finish(ScreenParts::AddButton(bottom, Engine::ControlStyle::Primary, "Got it", "check"));
    gotIt.OnClick.Add(&tutorial, &Hollwick::TownPage::Close);
    lesson.gotIt = gotIt.Owner();
    // The corner button closes the page just as the last button does, but at any stage.
    sheet.close.OnClick.Add(&tutorial, &Hollwick::TownPage::Close);
}

}  // namespace Velmora
