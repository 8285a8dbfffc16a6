#pragma once

#include "engine/scene/Component.h"
#include "engine/storage/Folder.h"
#include "engine/text/Wording.h"

namespace Engine {

class Button;
class Dropdown;
class InputField;
class Label;
class LongList;

/// Lets the player choose a file without leaving the game, by touch, mouse or keys. It lies over everything, and closes
/// itself once a file is chosen, or when the player gives up or closes the game:
///
///     FileBrowser::Settings settings;
///     settings.filters = {{{"Files", "Pictures"}, {".png", ".jpg"}}};
///     FileBrowser::Open(settings).OnChosen.Add(this, &Studio::Import);
class FileBrowser : public Component {
public:
    using Path = std::filesystem::path;
    struct Filter {
        Wording name;
        std::vector<std::string> endings;  // none: all files
    };
    struct Shortcut {
        Wording name;
        std::string icon;
        Path folder;
    };
    struct Settings {
        Wording title;
        Wording action;
        std::vector<Filter> filters;  // the first one is chosen
        std::vector<std::string> hiddenEndings;
        std::vector<Shortcut> shortcuts;
        /// To write a file under this name, or another that the player types.
        std::string newName;
    };

    static FileBrowser& Open(Settings settings);

    Event<const Path&> OnChosen;
    /// Always raised last, at the end of the frame, so that the key that closed it closes nothing else.
    Event<> OnClosed;

    void OnFrame() override;
    void OnDestroy() override { OnClosed(); }

private:
    void Build();
    void BuildShortcuts(SceneObject& parent);
    void BuildFooter(SceneObject& parent);
    void Enter(Path folder);
    void Read();
    void Fill(SceneObject& row, int entry);
    void Press(int entry);
    void Mark(int entry);
    void Accept();
    void Close();
    bool Saves() const { return !settings.newName.empty(); }
    /// Of the chosen filter; none: all files.
    const std::vector<std::string>& Endings() const;
    /// Empty while nothing can be accepted.
    Path Choice() const;

    Settings settings;
    Path folder;
    std::vector<Folder::Entry> entries;
    int marked = -1;
    bool readable = true;
    Ref<Label> place, note;
    Ref<LongList> list;
    Ref<InputField> name;
    Ref<Dropdown> kind;
    Ref<Button> accept;
};

}  // namespace Engine
