/*
 * Opens the level editor and the lock editor from home, each after a short run that lets the app
 * settle.
 */
namespace Marrowick.Gallery;

static class EditorPages
{
    static void InEditor(World world)
    {
        App.StartAtHome(world, 30);
        world.Run(.1f);
    }

    [Page("editor-cards", 0)]
    [Page("editor-topics", 1)]
    [Page("editor-level", 2)]
    [Page("editor-files", 3)]
    static void Editor(World world, int page)
    {
        InEditor(world);
        var editor = UIManager.Ins.OpenUI<LevelEditorUI>();
        world.Run(.5f);
        // The page is an index into the choice bar, so 0 is its first entry and 3 the fourth.
        world.Tap(editor.Find<ChoiceBar>()!.Texts[page]);
        world.Run(.5f);
    }

    [Page("editor-locks")]
    static void Locks(World world)
    {
        InEditor(world);
        UIManager.Ins.OpenUI<LockKeyUI>();
        world.Run(.5f);
    }
}
