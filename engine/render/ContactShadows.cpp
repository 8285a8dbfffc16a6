/*
 * Turns a depth picture into a half-size picture of occlusion, where white leaves things as they
 * are. The depths come either from drawing the world afresh (Draw) or from a finished picture
 * (Take); both end in Find, which remembers the view they belong to. Follow compares a new view
 * with that one to tell whether the result can still be used.
 */
#include "engine/render/ContactShadows.h"

#include <glm/gtc/matrix_access.hpp>

#include "engine/render/DrawList.h"
#include "engine/render/Shaders.h"

namespace Engine {

ContactShadows::ContactShadows()
    : occlusion("occlusion", Shaders::ScreenVertex, Shaders::OcclusionFragment),
      blur("blur", Shaders::ScreenVertex, Shaders::BlurFragment),
      nothing(MakeName(glGenVertexArrays)) {}

// The single texel also makes Follow refuse until Draw or Take has found something again.
void ContactShadows::Skip() {
    smooth.Fit(1, 1, Target::Colour, GL_R8);
    smooth.Bind();
    glClearColor(1, 1, 1, 1);
    glClear(GL_COLOR_BUFFER_BIT);
}

bool ContactShadows::Follow(const View& view, const Target& picture) const {
    constexpr float LongestStep = 0.3f;  // metres a frame
    constexpr float WidestTurn = 0.97f;  // cosine
    // The third row of worldToView is the view's forward axis in the world.
    const auto ahead = [](const View& of) { return Vec3(glm::row(of.worldToView, 2)); };
    // Any change of lens or picture size refuses, and so does a turn of more than about 14
    // degrees.
    return smooth.Width() > 1 && depth.Width() == picture.Width() && depth.Height() == picture.Height() &&
           view.viewToClip == found.viewToClip && glm::distance(view.position, found.position) < LongestStep &&
           glm::dot(ahead(view), ahead(found)) > WidestTurn;
}

void ContactShadows::Draw(const DrawList& things, const Program& depthOnly, const View& view, const Target& picture) {
    depth.Fit(picture.Width(), picture.Height(), Target::Depth);
    depth.Bind();
    glClear(GL_DEPTH_BUFFER_BIT);
    depthOnly.Use();
    depthOnly.Set("toClip", view.worldToClip);
    things.Draw(depthOnly);
    Find(view);
}

void ContactShadows::Take(const View& view, const Target& picture) {
    const int width = picture.Width(), height = picture.Height();
    depth.Fit(width, height, Target::Depth);
    glBindFramebuffer(GL_READ_FRAMEBUFFER, picture.Frame());
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, depth.Frame());
    // Depths can only be copied with GL_NEAREST, and OpenGL ES also wants the same depth format on
    // both sides.
    glBlitFramebuffer(0, 0, width, height, 0, 0, width, height, GL_DEPTH_BUFFER_BIT, GL_NEAREST);
    Find(view);
}

void ContactShadows::Find(const View& view) {
    found = view;
    // Rounded up, so an odd 1081 gives 541 and a single pixel still gives 1.
    rough.Fit((depth.Width() + 1) / 2, (depth.Height() + 1) / 2, Target::Colour, GL_R8);
    smooth.Fit(rough.Width(), rough.Height(), Target::Colour, GL_R8);
    const Mat4& lens = view.viewToClip;
    // The first two numbers turn clip positions into directions. The others give back the
    // distance: depth in -1..1 is lens[2][2] + lens[3][2] / z, so z = lens[3][2] / (depth -
    // lens[2][2]).
    const Vec4 unproject(1 / lens[0][0], 1 / lens[1][1], lens[2][2], lens[3][2]);
    glDisable(GL_DEPTH_TEST);
    glBindVertexArray(nothing);

    rough.Bind();
    occlusion.Use();
    occlusion.Set("unproject", unproject);
    BindPicture(DepthsUnit, depth.DepthPicture());
    glDrawArrays(GL_TRIANGLES, 0, 3);

    // A second target is needed because a draw can't read the picture that it writes.
    smooth.Bind();
    blur.Use();
    blur.Set("unproject", unproject);
    BindPicture(ImageUnit, rough.ColourPicture());
    glDrawArrays(GL_TRIANGLES, 0, 3);
    // Later passes count on the depth test being on.
    glEnable(GL_DEPTH_TEST);
}

}  // namespace Engine
