/*
 * Finds the shade of each visible place from a depth picture, at half the resolution, and blurs it
 * into `smooth`. Draw fills the depths by drawing the things again, Take copies them from a
 * picture already drawn, and both end in Find. Find also records the view and the kinds, which
 * Follow compares with those of the next picture to tell whether the result can still be used.
 */
#include "engine/render/ScreenShade.h"

#include <glm/gtc/matrix_access.hpp>

#include "engine/render/DrawList.h"
#include "engine/render/Shaders.h"

namespace Engine {

ScreenShade::ScreenShade()
    : finding("shade", Shaders::ScreenVertex, Shaders::ShadeFragment, Contacts | SoftShadows),
      blur("blur", Shaders::ScreenVertex, Shaders::BlurFragment),
      nothing(MakeName(glGenVertexArrays)) {}

bool ScreenShade::Follow(const View& view, const Target& picture, unsigned kinds) const {
    constexpr float LongestStep = 0.3f;  // metres a frame
    // Allows a turn of about 14 degrees since the view that was last recorded.
    constexpr float WidestTurn = 0.97f;  // cosine
    const auto ahead = [](const View& of) { return Vec3(glm::row(of.worldToView, 2)); };
    return kinds == foundKinds && depth.Width() == picture.Width() && depth.Height() == picture.Height() &&
           view.viewToClip == found.viewToClip && glm::distance(view.position, found.position) < LongestStep &&
           glm::dot(ahead(view), ahead(found)) > WidestTurn;
}

void ScreenShade::Draw(const DrawList& things, ProgramVariants& depthOnly, const View& view, const Target& picture,
                       unsigned kinds) {
    depth.Fit(picture.Width(), picture.Height(), Target::Depth);
    depth.Bind();
    glClear(GL_DEPTH_BUFFER_BIT);
    things.Draw(depthOnly, view.worldToClip);
    Find(view, kinds);
}

void ScreenShade::Take(const View& view, const Target& picture, unsigned kinds) {
    const int width = picture.Width(), height = picture.Height();
    depth.Fit(width, height, Target::Depth);
    glBindFramebuffer(GL_READ_FRAMEBUFFER, picture.Frame());
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, depth.Frame());
    // Depths can only be blitted with GL_NEAREST. Both sides have the same size, so each pixel
    // keeps its own depth.
    glBlitFramebuffer(0, 0, width, height, 0, 0, width, height, GL_DEPTH_BUFFER_BIT, GL_NEAREST);
    Find(view, kinds);
}

void ScreenShade::Find(const View& view, unsigned kinds) {
    found = view;
    foundKinds = kinds;
    rough.Fit((depth.Width() + 1) / 2, (depth.Height() + 1) / 2, Target::Colour);
    smooth.Fit(rough.Width(), rough.Height(), Target::Colour);
    const Mat4& lens = view.viewToClip;
    // These four numbers of a perspective lens are enough to turn a pixel and its depth back into
    // a place in the view.
    const Vec4 unproject(1 / lens[0][0], 1 / lens[1][1], lens[2][2], lens[3][2]);
    glDisable(GL_DEPTH_TEST);
    glBindVertexArray(nothing);

    rough.Bind();
    const auto& find = finding.With(kinds);
    find.Use();
    find.Set("unproject", unproject);
    find.Set("viewToWorld", glm::inverse(view.worldToView));
    BindPicture(DepthsUnit, depth.DepthPicture());
    glDrawArrays(GL_TRIANGLES, 0, 3);

    // The blur needs a second target, since a picture can't be read while it is drawn into.
    smooth.Bind();
    blur.Use();
    BindPicture(ImageUnit, rough.ColourPicture());
    glDrawArrays(GL_TRIANGLES, 0, 3);
    glEnable(GL_DEPTH_TEST);
}

}  // namespace Engine
