/*
 * Draws the depths of the things at half the resolution on every call, finds the shade in them and
 * blurs it in two passes. The result ends up in `shade`; `halfBlurred` only serves in between.
 */
#include "engine/render/ScreenSpaceShadows.h"

#include "engine/render/DrawList.h"
#include "engine/render/Shaders.h"

namespace Engine {

ScreenSpaceShadows::ScreenSpaceShadows()
    : finding("shade", Shaders::ScreenVertex, Shaders::ShadeFragment, Contacts | SoftShadows),
      blur("blur", Shaders::ScreenVertex, Shaders::BlurFragment),
      nothing(MakeName(glGenVertexArrays)) {}

void ScreenSpaceShadows::Find(const DrawList& things, ProgramVariants& depthOnly, const View& view,
                              const Target& picture, unsigned kinds) {
    // Rounded up: 1081 pixels become 541, and 1 stays 1.
    const int width = (picture.Width() + 1) / 2, height = (picture.Height() + 1) / 2;
    depth.Fit(width, height, Target::Depth);
    shade.Fit(width, height, Target::Colour);
    halfBlurred.Fit(width, height, Target::Colour);
    depth.Bind();
    glClear(GL_DEPTH_BUFFER_BIT);
    things.Draw(depthOnly, view.worldToClip);

    const Mat4& lens = view.viewToClip;
    // Off for the covering triangles here and in Blur, which also relies on the vertex array bound
    // next. It goes on again at the end for what is drawn later.
    glDisable(GL_DEPTH_TEST);
    glBindVertexArray(nothing);
    shade.Bind();
    const auto& find = finding.With(kinds);
    find.Use();
    find.Set("unproject", Vec4(1 / lens[0][0], 1 / lens[1][1], lens[2][2], lens[3][2]));
    find.Set("viewToWorld", glm::inverse(view.worldToView));
    BindTexture(DepthsUnit, depth.DepthTexture());
    glDrawArrays(GL_TRIANGLES, 0, 3);

    // Going there and back through the second target means that neither pass reads the picture it
    // draws into.
    Blur(shade, halfBlurred, Vec2(1, 0));
    Blur(halfBlurred, shade, Vec2(0, 1));
    glEnable(GL_DEPTH_TEST);
}

void ScreenSpaceShadows::Blur(const Target& from, const Target& to, Vec2 side) const {
    to.Bind();
    blur.Use();
    blur.Set("side", side);
    BindTexture(ImageUnit, from.ColourTexture());
    glDrawArrays(GL_TRIANGLES, 0, 3);
}

}  // namespace Engine
