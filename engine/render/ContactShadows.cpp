#include "engine/render/ContactShadows.h"

#include "engine/render/DrawList.h"
#include "engine/render/Shaders.h"

namespace Engine {

ContactShadows::ContactShadows()
    : occlusion("occlusion", Shaders::ScreenVertex, Shaders::OcclusionFragment),
      blur("blur", Shaders::ScreenVertex, Shaders::BlurFragment), nothing(MakeName(glGenVertexArrays)) {}

void ContactShadows::Skip() {
    smooth.Fit(1, 1, Target::Colour, GL_R8);
    smooth.Bind();
    glClearColor(1, 1, 1, 1);
    glClear(GL_COLOR_BUFFER_BIT);
}

void ContactShadows::Draw(const DrawList& things, const Program& depthOnly, const View& view, int width, int height) {
    const int halfWidth = (width + 1) / 2;
    const int halfHeight = (height + 1) / 2;
    depth.Fit(halfWidth, halfHeight, Target::Depth);
    rough.Fit(halfWidth, halfHeight, Target::Colour, GL_R8);
    smooth.Fit(halfWidth, halfHeight, Target::Colour, GL_R8);

    depth.Bind();
    glClear(GL_DEPTH_BUFFER_BIT);
    depthOnly.Use();
    depthOnly.Set("toClip", view.worldToClip);
    things.Draw(depthOnly);

    glDisable(GL_DEPTH_TEST);
    BindPicture(DepthsUnit, depth.DepthPicture());
    glBindVertexArray(nothing);
    const Mat4& lens = view.viewToClip;
    const Vec4 unproject(1 / lens[0][0], 1 / lens[1][1], lens[2][2], lens[3][2]);
    rough.Bind();
    occlusion.Use();
    occlusion.Set("unproject", unproject);
    glDrawArrays(GL_TRIANGLES, 0, 3);

    smooth.Bind();
    blur.Use();
    blur.Set("unproject", unproject);
    BindPicture(ImageUnit, rough.ColourPicture());
    glDrawArrays(GL_TRIANGLES, 0, 3);
    glEnable(GL_DEPTH_TEST);
}

}  // namespace Engine
