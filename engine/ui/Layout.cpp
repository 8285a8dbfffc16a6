/*
 * Works out where interface objects lie, afresh each time it is asked. Sizes travel upwards:
 * WishOf, ContentSize and Measure call one another until they meet fixed sizes, graphics or grids.
 * Places then travel downwards: PlaceChildren writes areas into Rect::laid, and Visit or AreaOf
 * reads them straight after, so a parent's area must be known and its children placed before a
 * child's laid is used. Areas are unrotated, with y pointing down; scale and rotation follow
 * separately as an Affine. A width of 0 means open, not empty.
 */
#include "engine/ui/Layout.h"

#include <algorithm>
#include <vector>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/Widgets.h"

namespace Engine {
namespace {

// One child's part in a Stack. `size` starts as the child's wish; ShareRoom and PlaceInStack then
// change it.
struct Slot {
    SceneObject* object;
    Rect* rect;
    Vec2 size;
    Vec2 fixed;  // as its Rect demands; 0 leaves it to the stack
    float grow;
    // Along the stack's axis only; WishOf has already applied both axes to the wish.
    float smallest;
};

/// Stacks within stacks each need a list for a moment. They share one, so that a frame allocates nothing.
class Slots {
public:
    // Begins where the shared list ends. An inner Slots must be gone before the outer one adds
    // again, or its entries would count as the outer one's.
    Slots() : first(All().size()) {}
    ~Slots() { All().erase(All().begin() + static_cast<std::ptrdiff_t>(first), All().end()); }
    Slots(const Slots&) = delete;
    Slots& operator=(const Slots&) = delete;
    void Add(const Slot& slot) { All().push_back(slot); }
    std::size_t Count() const { return All().size() - first; }
    // The reference holds only until the next Add, by a nested Slots too, since the vector may
    // move.
    Slot& operator[](std::size_t index) const { return All()[first + index]; }

private:
    static std::vector<Slot>& All() {
        static auto* all = new std::vector<Slot>;
        return *all;
    }
    std::size_t first;
};

bool TakesPart(const SceneObject& child) { return child.ActiveSelf() && !child.IsBeingDestroyed(); }

// Negative sizes become 0, and so leave the axis open.
Vec2 FixedSize(const Rect& rect) {
    // Between two anchors, the size is only a difference, not a size of its own.
    return {rect.anchorMin.x == rect.anchorMax.x ? std::max(rect.size.x, 0.0f) : 0,
            rect.anchorMin.y == rect.anchorMax.y ? std::max(rect.size.y, 0.0f) : 0};
}

Vec2 WishOf(SceneObject& object, const Parts& parts, float width);

// Divides what the others leave over among the growing children, by their shares. In a room of 300
// with one child of 100 and two of no fixed size that grow by 1 and 3, 200 is left, and they get
// 50 and 150. What `smallest` adds to one child is not taken back from the others.
void ShareRoom(const Slots& slots, int axis, float room) {
    float growing = 0;
    for (std::size_t i = 0; i < slots.Count(); ++i) {
        // Growing starts from the Rect's size, not from the content, so a longer text doesn't earn
        // a larger share.
        if (slots[i].grow > 0) slots[i].size[axis] = slots[i].fixed[axis];
        growing += slots[i].grow;
        room -= slots[i].size[axis];
    }
    if (growing <= 0) return;
    for (std::size_t i = 0; i < slots.Count(); ++i) {
        auto& slot = slots[i];
        // Room may be negative here, which shrinks growing children down to their smallest size.
        // The others add 0.
        slot.size[axis] = std::max(slot.smallest, slot.size[axis] + room * slot.grow / growing);
    }
}

// Gaps lie only between children: three with a spacing of 8 add 16, a single one adds nothing.
float Sum(const Slots& slots, int axis, float spacing) {
    float sum = slots.Count() > 1 ? spacing * static_cast<float>(slots.Count() - 1) : 0;
    for (std::size_t i = 0; i < slots.Count(); ++i) sum += slots[i].size[axis];
    return sum;
}

/// The sizes that the children get, or would like to have where `room` is 0.
void Measure(SceneObject& object, const Stack& stack, Vec2 room, Slots& slots) {
    const bool row = stack.axis == Stack::Axis::Row;
    const int axis = row ? 0 : 1;
    for (std::size_t i = 0; i < object.ChildCount(); ++i) {
        auto& child = object.Child(i);
        if (!TakesPart(child)) continue;
        const Parts parts(child);
        if (!parts.rect || parts.canvas || (parts.item && parts.item->ignored)) continue;
        // In a row, a child is first asked without a limit; in a column, it may use the stack's
        // whole width.
        const Vec2 wish = WishOf(child, parts, row ? 0 : room.x);
        slots.Add({&child, parts.rect, wish, FixedSize(*parts.rect), parts.item ? parts.item->grow : 0,
                   parts.item ? parts.item->smallest[axis] : 0});
    }
    // A column asked for its height within some width ends here, with wishes only. A row asked the
    // same goes on, because its height depends on how that width is shared.
    if (room[axis] <= 0) return;
    const float gaps = slots.Count() > 1 ? stack.spacing * static_cast<float>(slots.Count() - 1) : 0;
    ShareRoom(slots, axis, room[axis] - gaps);
    if (!row) return;
    // Text that had to share its row may need more lines now.
    for (std::size_t i = 0; i < slots.Count(); ++i) {
        // Looks the slot up by index again, as the nested call may move the shared list. Since
        // C++17 the right side is evaluated before the left.
        if (slots[i].grow > 0) slots[i].size.y = WishOf(*slots[i].object, Parts(*slots[i].object), slots[i].size.x).y;
    }
}

// A Stack goes before a Grid, and either before the object's own graphic, which counts only when
// there is neither.
Vec2 ContentSize(SceneObject& object, const Parts& parts, float width) {
    if (parts.stack) {
        const auto& stack = *parts.stack;
        const Vec2 padding(stack.left + stack.right, stack.top + stack.bottom);
        Slots slots;
        // Padding wider than the width must not end at 0, which would lift the limit instead of
        // leaving hardly any room.
        Measure(object, stack, {width > 0 ? std::max(width - padding.x, 0.01f) : 0, 0}, slots);
        const int axis = stack.axis == Stack::Axis::Row ? 0 : 1;
        Vec2 size(0);
        for (std::size_t i = 0; i < slots.Count(); ++i) size = glm::max(size, slots[i].size);
        // Across the axis the largest child counts, along it the sum: a row of 50x20 and 30x40
        // with a spacing of 8 needs 88x40.
        size[axis] = Sum(slots, axis, stack.spacing);
        return size + padding;
    }
    if (parts.grid) {
        const auto& grid = *parts.grid;
        int count = 0;
        for (std::size_t i = 0; i < object.ChildCount(); ++i) count += TakesPart(object.Child(i));
        const auto shape = grid.ShapeWithin(width);
        // Without a width, all cells are wished for in one row. At least one column keeps the
        // division valid for an empty grid.
        const int columns = width > 0 ? shape.columns : std::max(count, 1);
        const int rows = (count + columns - 1) / columns;
        const Vec2 cells(std::min(count, columns), rows);
        // Each cell brings a gap, and the last one is taken off again: three cells of 200 with
        // gaps of 12 need 624. An empty grid would come to -12, hence the lower bound of 0.
        return glm::max(cells * (shape.cell + grid.spacing) - grid.spacing, Vec2(0)) +
               Vec2(grid.left + grid.right, grid.top + grid.bottom);
    }
    return parts.graphic ? parts.graphic->PreferredWithin(width) : Vec2(0);
}

/// Whether an object is as long as what it holds.
bool Fits(const Parts& parts, Stack::Axis axis) {
    // A grid fits in height only, since its columns follow from its width.
    if (parts.grid && parts.grid->fits && axis == Stack::Axis::Column) return true;
    return parts.stack && parts.stack->fits && parts.stack->axis == axis;
}

/// The size that an object has by its Rect, and by its content where the Rect leaves it open.
Vec2 WishOf(SceneObject& object, const Parts& parts, float width) {
    Vec2 size = parts.rect ? FixedSize(*parts.rect) : Vec2(0);
    const bool openX = size.x == 0 || Fits(parts, Stack::Axis::Row);
    const bool openY = size.y == 0 || Fits(parts, Stack::Axis::Column);
    if (openX || openY) {
        // A settled width limits the content, so that the height allows for the lines that text
        // wraps into.
        const Vec2 content = ContentSize(object, parts, openX ? width : size.x);
        if (openX) size.x = content.x;
        if (openY) size.y = content.y;
    }
    return parts.item ? glm::max(size, parts.item->smallest) : size;
}

// The space before the first child; Start and Stretch give 0. When children overflow, it is
// negative: with -40, Middle begins at -20 and they stick out equally at both ends.
float Begin(Stack::Place place, float room) {
    return place == Stack::Place::Middle ? room * 0.5f : place == Stack::Place::End ? room : 0;
}

/// Scale, rotation and local position of the object, about its pivot.
Affine PoseOf(const SceneObject& object, const Rect* rect, const Area& area) {
    const Vec3 scale = object.LocalScale();
    const Vec3 offset = object.LocalPosition();
    if (scale == Vec3(1) && offset == Vec3(0) && object.LocalRotation() == NoRotation) return {};
    const Vec2 pivot = rect ? rect->pivot : Vec2(0.5f);
    // The pivot counts from the bottom, areas from the top.
    const Vec2 centre = area.min + Vec2(pivot.x, 1 - pivot.y) * area.Size();
    const Vec3 right = object.LocalRotation() * Vec3(scale.x, 0, 0);
    const Vec3 up = object.LocalRotation() * Vec3(0, scale.y, 0);
    // The images of the canvas's x and y axes. The scene's y points up and the canvas's down, so
    // the first has its y negated, and the second, which is minus `up`, its x.
    Affine pose{{right.x, -right.y}, {-up.x, up.y}, {}};
    // Makes the pivot land on itself plus the offset, whatever the rotation and scale.
    pose.origin = centre + Vec2(offset.x, -offset.y) - pose.Vector(centre);
    return pose;
}

// A negative scale can swap the corners, so they are sorted again. Where the areas don't meet, the
// result has its min beyond its max.
Area Intersect(const Area& clip, const Area& area, const Affine& toCanvas) {
    const Vec2 a = toCanvas.Point(area.min), b = toCanvas.Point(area.max);
    return {glm::max(clip.min, glm::min(a, b)), glm::min(clip.max, glm::max(a, b))};
}

}  // namespace

// n cells need n - 1 gaps, so one gap is added to the room before dividing: 624 wide with cells of
// 200 and gaps of 12 gives 636.01 / 212, three columns. The 0.01 forgives rounding in a width that
// fits exactly.
Grid::Shape Grid::ShapeWithin(float width) const {
    const float room = width - left - right;
    Shape shape{std::max(1, ToInt((room + spacing.x + 0.01f) / (cell.x + spacing.x))), cell};
    if (stretchCells && room > 0) {
        // In a room of 700, three columns become 225.33 wide: 676 for the cells and 24 for the
        // gaps.
        shape.cell.x = (room + spacing.x) / static_cast<float>(shape.columns) - spacing.x;
    }
    return shape;
}

// --- places ---------------------------------------------------------------------------------------------------

Area Layout::PlaceByAnchors(SceneObject& object, const Parts& parts, const Area& parent) {
    const auto& rect = *parts.rect;
    const Vec2 room = parent.Size();
    // Between two anchors, size is added to their distance: in a parent 400 wide, anchors 0 and 1
    // with a size of -20 give 380.
    Vec2 size = room * (rect.anchorMax - rect.anchorMin) + rect.size;
    const bool openX = Fits(parts, Stack::Axis::Row) || (rect.size.x == 0 && rect.anchorMin.x == rect.anchorMax.x);
    const bool openY = Fits(parts, Stack::Axis::Column) || (rect.size.y == 0 && rect.anchorMin.y == rect.anchorMax.y);
    if (openX || openY) {
        const Vec2 wish = WishOf(object, parts, openX ? 0 : size.x);
        if (openX) size.x = wish.x;
        if (openY) size.y = wish.y;
    }
    const Vec2 pivotAt = room * glm::mix(rect.anchorMin, rect.anchorMax, rect.pivot) + rect.anchoredPosition;
    const Vec2 lowest = pivotAt - size * rect.pivot;  // from the parent's bottom left
    // Turns y round: a box 50 high whose bottom is 125 above the bottom of a parent 300 high
    // begins 125 below its top.
    const Vec2 min(parent.min.x + lowest.x, parent.max.y - lowest.y - size.y);
    return {min, min + size};
}

void Layout::PlaceInStack(SceneObject& parent, const Stack& stack, const Area& area) {
    const Area inner{area.min + Vec2(stack.left, stack.top), area.max - Vec2(stack.right, stack.bottom)};
    const Vec2 room = inner.Size();
    const int axis = stack.axis == Stack::Axis::Row ? 0 : 1;
    const int other = 1 - axis;
    Slots slots;
    // Never quite 0, because Measure would then return wishes and share nothing out.
    Measure(parent, stack, glm::max(room, Vec2(0.01f)), slots);

    const float left = room[axis] - Sum(slots, axis, stack.spacing);
    // With sizes 20 and 30 and a spacing of 10 in a room of 100, children begin at 0 and 30;
    // reversed, at 80 and 40, as each size is taken off before its child is placed.
    float at = stack.reversed ? room[axis] - Begin(stack.along, left) : Begin(stack.along, left);
    for (std::size_t i = 0; i < slots.Count(); ++i) {
        auto& slot = slots[i];
        if (stack.across == Stack::Place::Stretch && slot.fixed[other] == 0) slot.size[other] = room[other];
        if (stack.reversed) at -= slot.size[axis];
        Vec2 min = inner.min;
        min[axis] += at;
        min[other] += Begin(stack.across, room[other] - slot.size[other]);
        slot.rect->laid = {min, min + slot.size};
        at += stack.reversed ? -stack.spacing : slot.size[axis] + stack.spacing;
    }
}

void Layout::PlaceInGrid(SceneObject& parent, const Grid& grid, const Area& area) {
    const auto shape = grid.ShapeWithin(area.Size().x);
    int index = 0;
    for (std::size_t i = 0; i < parent.ChildCount(); ++i) {
        auto& child = parent.Child(i);
        if (!TakesPart(child)) continue;
        const Parts parts(child);
        if (!parts.rect) continue;
        // Only placed children count, so hidden ones leave no hole. With three columns, index 4 is
        // the second cell of the second row.
        const Vec2 step = Vec2(index % shape.columns, index / shape.columns) * (shape.cell + grid.spacing);
        Vec2 min = area.min + Vec2(grid.left, grid.top) + step;
        if (grid.reversed) min.x = area.max.x - grid.right - step.x - shape.cell.x;
        parts.rect->laid = {min, min + shape.cell};
        ++index;
    }
}

void Layout::PlaceChildren(SceneObject& parent, const Parts& parts, const Area& area) {
    if (parts.stack) PlaceInStack(parent, *parts.stack, area);
    if (parts.grid) PlaceInGrid(parent, *parts.grid, area);
    for (std::size_t i = 0; i < parent.ChildCount(); ++i) {
        auto& child = parent.Child(i);
        const Parts childParts(child);
        if (!childParts.rect) continue;
        const bool ignored = childParts.item && childParts.item->ignored;
        // These have their places from above; anchors would overwrite them.
        if ((parts.stack && !ignored) || parts.grid) continue;
        auto& laid = childParts.rect->laid;
        laid = PlaceByAnchors(child, childParts, area);
        if (parts.scroll && parts.scroll->content == &child) {
            // Content moves against the scrolling: an offset of 50 puts it 50 higher, or further
            // left.
            const Vec2 shift = parts.scroll->horizontal ? Vec2(parts.scroll->offset, 0) : Vec2(0, parts.scroll->offset);
            laid = {laid.min - shift, laid.max - shift};
        }
    }
}

Area Layout::RootArea(const Canvas* canvas) {
    return {Vec2(0), canvas && canvas->space == Canvas::Space::World ? canvas->worldSize : Canvas::ScreenSize()};
}

// Climbs to the canvas, then places all children on each level on the way back, since the place of
// one in a stack depends on its siblings.
Area Layout::AreaOf(const SceneObject& object) {
    const Parts parts(object);
    if (parts.canvas || !object.Parent()) return RootArea(parts.canvas);
    const Area parent = AreaOf(*object.Parent());
    if (!parts.rect) return parent;
    PlaceChildren(*object.Parent(), Parts(*object.Parent()), parent);
    return parts.rect->laid;
}

Affine Layout::ToCanvas(const SceneObject& object) {
    const Parts parts(object);
    if (parts.canvas || !object.Parent()) return {};
    // The object's own pose applies first, then its ancestors'.
    return ToCanvas(*object.Parent()) * PoseOf(object, parts.rect, AreaOf(object));
}

// --- the way through --------------------------------------------------------------------------------------------

void Layout::Visit(Canvas& canvas, const Visitor& visitor) {
    auto& object = canvas.Owner();
    const Area area = RootArea(&canvas);
    const Parts parts(object);
    // Nothing reaches beyond the screen; on a board, shadows may.
    const Vec2 beyond(canvas.space == Canvas::Space::World ? 1000 : 0);
    // Element only refers to `parts`, so a visitor must not keep one after its call.
    Element root{object, parts, area, {}, {area.min - beyond, area.max + beyond}};
    if (parts.group) {
        root.alpha = parts.group->alpha;
        root.interactable = parts.group->interactable;
        root.blocksPointer = parts.group->blocksPointer;
    }
    Visit(root, visitor);
}

void Layout::Visit(const Element& element, const Visitor& visitor) {
    auto& object = element.object;
    if (element.parts.control) element.parts.control->Show(element.interactable);
    if (!visitor(element)) return;
    // Must come before the loop reads `laid`, and is spared when the visitor skips the children.
    PlaceChildren(object, element.parts, element.area);
    // Like the mask's clip below, this affects the children, not the object itself.
    const float contentAlpha = element.parts.control ? element.parts.control->ContentAlpha() : 1;
    const Area clip = element.parts.masks ? Intersect(element.clip, element.area, element.toCanvas) : element.clip;
    for (std::size_t i = 0; i < object.ChildCount(); ++i) {
        auto& child = object.Child(i);
        if (!TakesPart(child)) continue;
        const Parts parts(child);
        if (parts.canvas) continue;  // a canvas of its own
        const Area area = parts.rect ? parts.rect->laid : element.area;
        const Affine toCanvas = element.toCanvas * PoseOf(child, parts.rect, area);
        const float alpha = element.alpha * contentAlpha;
        Element next{child, parts, area, toCanvas, clip, alpha, element.interactable, element.blocksPointer};
        // Groups can only restrict: once an ancestor is not interactable, no group below can undo
        // it.
        if (const auto* group = parts.group) {
            next.alpha *= group->alpha;
            next.interactable &= group->interactable;
            next.blocksPointer &= group->blocksPointer;
        }
        Visit(next, visitor);
    }
}

}  // namespace Engine
