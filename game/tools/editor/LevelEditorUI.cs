namespace Marrowick;

/// <summary>
/// The level editor, with the level at the top, and below it everything that can be changed. A tap on a dock selects it; a tap on a card
/// puts it into the selected dock or takes it out. Changes are kept as unfinished work until they are saved into the game.
/// </summary>
public sealed partial class LevelEditorUI : CoveringUI
{
    readonly NewLevelEditer m_Editer = new();

    /// <summary>Selected dock, or null for the pile.</summary>
    ArrayCard? m_Dock;

    /// <summary>Name of the selected dock. It is used to find the dock again when the level was loaded anew.</summary>
    string m_DockName = "";

    string? m_Topic;

    /// <summary>True if the next topic that is tapped replaces the selected one.</summary>
    bool m_Exchanges;

    LevelDataBase Level => m_Editer.Level;

    List<DataImportLevel> ChosenCards => m_Editer.CardsOf(m_Dock);

    protected override void OnEnabled()
    {
        this.Listen<OnStarLevel>(MakeWay);
        World.Current.Quitting += EndTyping;
    }

    protected override void OnDisabled() => World.Current.Quitting -= EndTyping;

    /// <summary>Ends typing when the window is closed, so that the last number counts as well.</summary>
    static void EndTyping() => World.Current.Keys.Typing?.Edit(EditKey.Enter, false);

    /// <summary>Opens the editor. If the file of all levels has a mistake, a notice tells where to look instead.</summary>
    public static void Enter()
    {
        if (LevelManager.Ins.HasLevels) UIManager.Ins.OpenUI<LevelEditorUI>();
        else Toast.Say("Editor_NoLevels");
    }

    /// <summary>Closes the editor at once when a level starts to be played. The cover between screens hides that.</summary>
    void MakeWay(OnStarLevel _) => CloseDirectly();

    public override void Open()
    {
        base.Open();
        Refresh();
    }

    public override void BackKey() => m_Leave.Click();

    /// <summary>Closes the editor. Also deletes a board that was left half-played, because its level may have changed.</summary>
    void Leave()
    {
        LevelManager.Ins.Draft = null;
        BoardSave.Ins.DeleteStateGame();
        UIManager.Ins.GetUI<HomeUI>().Configure();
        Close(c_FadeTime);
    }

    void OpenLevel(int index)
    {
        m_Editer.Open(index);
        Refresh();
    }

    void Do(Action edit)
    {
        edit();
        Refresh();
    }

    /// <summary>Shows why an action was refused, or what it has done.</summary>
    void Tell(string? refusal, string done)
    {
        EventManager.Trigger(new OnNotice(refusal ?? done));
        Refresh();
    }

    void TapTopic(string topic)
    {
        if (m_Exchanges && m_Topic != null)
        {
            var lost = m_Editer.ChangeTopicInLevel(m_Topic, topic);
            if (lost == null)
            {
                Tell(null, Texts.Get("Editor_NoExchange", topic, m_Topic));
                return;
            }
            if (lost > 0) Tell(null, Texts.Get("Editor_FewPictures", topic, lost));
        }
        else if (!m_Editer.ToggleTopic(topic)) Tell(null, Texts.Get("Editor_TopicInUse", topic));
        m_Topic = topic;
        m_Exchanges = false;
        Refresh();
    }

    bool IsMixedUp => TopicExclusionRules.Shipped.FindViolations(Level.ListNameTopic).Count > 0;

    bool Fits(string topic) =>
        !Level.ListNameTopic.Exists(other => !(m_Exchanges && other == m_Topic) && TopicExclusionRules.Shipped.Conflicts(topic, other));

    /// <summary>Takes a random topic that fits the level, as if the designer had tapped it.</summary>
    void Pick()
    {
        if (m_Editer.GetRandomTopic(m_Exchanges ? m_Topic : null) is { } topic) TapTopic(topic);
        else Tell(null, Texts.Get("Editor_NoTopicFits"));
    }

    void Mend()
    {
        var repair = m_Editer.RepairTopics();
        var changes = string.Join(", ", repair.Replacements.Select(pair => $"{pair.Key} → {pair.Value}"));
        Tell(repair.Success ? null : Texts.Get("Editor_NoTopicFits"), changes);
    }

    void RemoveDock()
    {
        var docks = Level.ListDock.Contains(m_Dock!) ? Level.ListDock : Level.ListDockTopic;
        if (!NewLevelEditer.RemoveDock(docks, m_Dock!)) Tell(null, Texts.Get("Editor_DockHasCards"));
        Refresh();
    }

    /// <summary>Keeps the selected dock and topic if the level still has them. Otherwise selects the first ones.</summary>
    void KeepChoice()
    {
        var docks = Level.ListDock.Concat(Level.ListDockTopic).ToList();
        if (m_Dock != null && !docks.Contains(m_Dock))
            m_Dock = docks.Find(dock => m_Editer.NameOf(dock) == m_DockName) ?? Level.ListDock.FirstOrDefault();
        m_DockName = m_Editer.NameOf(m_Dock);
        if (m_Topic == null || !Level.ListNameTopic.Contains(m_Topic)) (m_Topic, m_Exchanges) = (Level.ListNameTopic.FirstOrDefault(), false);
    }
}
