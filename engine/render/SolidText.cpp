/*
 * Turns a text into one mesh of solid letters and hands it to the object's MeshRenderer. A new
 * text, size, spacing or limit ends in Lay, which puts the text into drawing order, looks for a
 * living mesh of the same look and otherwise joins one out of single letters. Those are built from
 * their font outlines once and then kept. Widths are counted in ems and become metres through
 * ShownSize, which mesh and caret share.
 */
#include "engine/render/SolidText.h"

#include <algorithm>
#include <cmath>
#include <glm/gtc/matrix_transform.hpp>
#include <map>
#include <memory>
#include <tuple>
#include <unordered_map>

#include "engine/core/Polygon.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/ArabicForms.h"
#include "engine/text/Localisation.h"
#include "engine/text/TextShaping.h"
#include "engine/ui/Fonts.h"

namespace Engine {
namespace {

/// Builds one letter, an em high. x runs to the left: the reader stands in front of it and looks back.
class LetterBuilder {
public:
    explicit LetterBuilder(char32_t letter) : rings(Fonts::Outline(Fonts::Find(letter, true))) {}

    std::shared_ptr<const Mesh> Build() {
        mesh->name = "letter";
        // The edges go first: AddEdge leaves each ring shrunk, and AddFace fills what is left.
        // With full rings the face would overhang the soft edge.
        for (auto& ring : rings) AddEdge(ring);
        AddFace();
        mesh->Finish();
        return mesh;
    }

private:
    static constexpr float Depth = 0.1f, Soft = 0.014f;
    enum Slot { Face = 1, Side = 2 };

    std::uint32_t Add(Vec2 place, float height, Vec3 normal, Slot slot, float light) {
        Vertex vertex;
        // Mirroring x turns the winding of triangles around, which is why the index lists below
        // swap two corners.
        vertex.position = {-place.x, place.y, height};
        vertex.normal = Normalized({-normal.x, normal.y, normal.z});
        vertex.colour = {0.5f, 0.5f, 0.5f, light};  // the slot's own colour
        vertex.uv = Vec2(-9);                       // no picture reaches it
        vertex.slot = slot;
        mesh->vertices.push_back(vertex);
        return static_cast<std::uint32_t>(mesh->vertices.size() - 1);
    }

    /// The sides, and the soft edge in front of them. Shrinks the ring to what is left for the face.
    void AddEdge(Polygon::Ring& ring) {
        const auto count = ring.size();
        // The normal to the right of the edge from point i to the next: out of a counter-clockwise
        // ring, into the hole of a clockwise one. Two equal points give zero instead of a division
        // by zero.
        const auto outwards = [&](std::size_t i) {
            const Vec2 way = ring[(i + 1) % count] - ring[i % count];
            return Vec2(way.y, -way.x) / std::max(glm::length(way), 1e-6f);
        };
        Polygon::Ring inner;
        for (std::size_t i = 0; i < count; ++i) {
            const Vec2 before = outwards(i + count - 1), after = outwards(i);
            // Dividing by 1 + cosine keeps the soft edge equally wide round a corner: on a
            // straight line the point moves by Soft, at a right angle by 1.41 Soft along the
            // diagonal. The bound of 0.4 keeps sharp spikes from reaching in further than about
            // 2.24 Soft.
            const float bend = std::max(1 + glm::dot(before, after), 0.4f);
            inner.push_back(ring[i] - (before + after) / bend * Soft);
        }
        for (std::size_t i = 0; i < count; ++i) {
            const Vec2 own = outwards(i);
            // Curves are smooth, corners are sharp.
            const auto normalAt = [&](std::size_t neighbour) {
                const Vec2 other = outwards(neighbour);
                return glm::dot(own, other) > 0.75f ? Normalized(Vec3(own + other, 0)) : Vec3(own, 0);
            };
            const Vec3 normals[] = {normalAt(i + count - 1), normalAt(i + 1)};
            std::uint32_t corners[4][2];
            for (int end = 0; end < 2; ++end) {
                const std::size_t at = (i + end) % count;
                const Vec3 normal = normals[end], slanted = normal + Vec3(0, 0, 0.8f);
                corners[0][end] = Add(ring[at], 0, normal, Side, 0.55f);
                corners[1][end] = Add(ring[at], Depth - Soft, normal, Side, 1);
                corners[2][end] = Add(ring[at], Depth - Soft, slanted, Face, 1);
                corners[3][end] = Add(inner[at], Depth, slanted, Face, 1);
            }
            // Rows 0 and 1 make the side, 2 and 3 the soft edge. Rows 1 and 2 lie in the same
            // place and differ in normal and slot.
            for (const int band : {0, 2}) {
                const auto &low = corners[band], &high = corners[band + 1];
                mesh->indices.insert(mesh->indices.end(), {low[0], high[1], low[1], low[0], high[0], high[1]});
            }
        }
        ring = std::move(inner);
    }

    void AddFace() {
        // The face gets vertices of its own that look straight ahead. Triangulate counts the
        // points through all rings in turn, in the order in which the loop adds them.
        const auto first = static_cast<std::uint32_t>(mesh->vertices.size());
        for (const auto& ring : rings) {
            for (const Vec2 place : ring) Add(place, Depth, Forward, Face, 1);
        }
        const auto triangles = Polygon::Triangulate(rings);
        for (std::size_t i = 0; i < triangles.size(); i += 3) {
            for (const int corner : {0, 2, 1}) mesh->indices.push_back(first + triangles[i + corner]);
        }
    }

    std::vector<Polygon::Ring> rings;
    std::shared_ptr<Mesh> mesh = std::make_shared<Mesh>();
};

const Mesh& LetterMesh(char32_t letter) {
    static auto* known = new std::unordered_map<char32_t, std::shared_ptr<const Mesh>>;
    auto& mesh = (*known)[letter];
    if (!mesh) mesh = LetterBuilder(letter).Build();
    return *mesh;
}

/// Joined letters stay joined: they are stretched with the spacing.
float Stretch(char32_t letter, float spacing) { return ArabicForms::IsFormed(letter) ? spacing : 1; }

std::shared_ptr<const Mesh> Join(std::string_view drawn, float start, float size, float spacing) {
    auto mesh = std::make_shared<Mesh>();
    mesh->name = "text " + std::string(drawn);
    mesh->parts = {{}};
    float pen = start;
    while (!drawn.empty()) {
        const char32_t letter = Fonts::TakeLetter(drawn);
        const float advance = Fonts::Find(letter, true).advance, stretch = Stretch(letter, spacing);
        // With an advance of 0.5 and a spacing of 1.2 the pen moves 0.6 ems. A separate letter
        // keeps its width and gets 0.05 on either side; a joined one is itself stretched to 0.6,
        // so no gap opens.
        const float room = advance * (spacing - stretch) * 0.5f;  // the same on both sides
        const Mat4 place = glm::translate(glm::scale(Mat4(1), Vec3(size)), {-(pen + room), 0, 0});
        mesh->Append(LetterMesh(letter), glm::scale(place, {stretch, 1, 1}), [](auto&, auto&) { return true; });
        pen += advance * spacing;
    }
    mesh->Finish();
    return mesh;
}

}  // namespace

void SolidText::OnWake() {
    Localisation::OnSelected.Add(this, [this](const Locale&) { Read(); });
    Read();
}

void SolidText::SetText(Wording value) {
    wording = std::move(value);
    Read();
}

void SolidText::Read() {
    auto now = wording.Read();
    if (text == now) return;
    text = std::move(now);
    Lay();
}

void SolidText::SetFontSize(float value) {
    if (fontSize == value) return;
    fontSize = value;
    Lay();
}

void SolidText::SetSpacing(float value) {
    if (spacing == value) return;
    spacing = value;
    Lay();
}

void SolidText::SetWidest(float value) {
    if (widest == value) return;
    widest = value;
    Lay();
}

float SolidText::ShownSize() const {
    const float width = Width(TextShaping::ToVisual(text));
    // A text 8 ems wide with a limit of 4 metres gets at most 0.5 metres per em. An empty text has
    // no width to divide by and keeps the font size.
    return widest > 0 && width > 0 ? std::min(fontSize, widest / width) : fontSize;
}

/// Equal texts share their mesh, so that they are drawn together.
void SolidText::Lay() {
    static auto* known = new std::map<std::tuple<std::string, float, float>, std::weak_ptr<const Mesh>>;
    // The map holds weak pointers and keeps no mesh alive; without this, the entries of vanished
    // ones would pile up.
    std::erase_if(*known, [](const auto& entry) { return entry.second.expired(); });
    const auto drawn = TextShaping::ToVisual(text);
    const float size = ShownSize();
    auto& shared = (*known)[{drawn, size, spacing}];
    auto mesh = shared.lock();
    if (!mesh) shared = mesh = Join(drawn, -Width(drawn) * 0.5f, size, spacing);
    Owner().Require<MeshRenderer>().mesh = mesh;
}

// Has to add up the same advances as Join, or the text would no longer be centred and the caret
// would drift.
float SolidText::Width(std::string_view drawn) const {
    float width = 0;
    while (!drawn.empty()) width += Fonts::Find(Fonts::TakeLetter(drawn), true).advance * spacing;
    return width;
}

Vec3 SolidText::CaretPlace(std::size_t before) const {
    const auto widthOf = [this](std::string_view part) { return Width(TextShaping::ToVisual(part)); };
    const std::string_view all = text;
    // What stands to the reader's left of the caret: in right-to-left text, the part after it. The
    // reader's left is +x, so with 6 ems in all and 2 to the left, the caret lies at 3 - 2 = +1
    // em.
    const float left = widthOf(TextShaping::IsRightToLeft(all) ? all.substr(before) : all.substr(0, before));
    return Owner().PointToWorld({(widthOf(all) * 0.5f - left) * ShownSize(), 0, 0});
}

}  // namespace Engine
