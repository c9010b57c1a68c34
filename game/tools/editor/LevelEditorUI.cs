namespace Marrowick;

/// <summary>
/// The level editor: above, the level as it lies there; below, what can be changed of it. A tap on a dock chooses it, a tap on a
/// card brings it into the chosen dock or takes it out. What is changed waits as unfinished until it is saved and goes into the game.
/// </summary>
public sealed partial class LevelEditorUI : CoveringUI
{
    readonly NewLevelEditer m_Editer = new();

    /// <summary>Null is the pile.</summary>
    ArrayCard? m_Dock;

    /// <summary>Where to look for it when the level was read anew.</summary>
    string m_DockName = "";

    string? m_Topic;

    /// <summary>The chosen topic makes way for the next one that is tapped.</summary>
    bool m_Exchanges;

    LevelDataBase Level => m_Editer.Level;

    List<DataImportLevel> ChosenCards => m_Editer.CardsOf(m_Dock);

    protected override void OnEnabled()
    {
        this.Listen<OnStarLevel>(MakeWay);
        World.Current.Quitting += EndTyping;
    }

    protected override void OnDisabled() => World.Current.Quitting -= EndTyping;

    /// <summary>A number that is being typed counts as well when the window is closed.</summary>
    static void EndTyping() => World.Current.Keys.Typing?.Edit(EditKey.Enter, false);

    /// <summary>Whoever has made a mistake in the file of all levels finds nothing to edit, and hears where to look.</summary>
    public static void Enter()
    {
        if (LevelManager.Ins.HasLevels) UIManager.Ins.OpenUI<LevelEditorUI>();
        else Toast.Say("Editor_NoLevels");
    }

    /// <summary>The level that is tried is on the board behind the cover.</summary>
    void MakeWay(OnStarLevel _) => CloseDirectly();

    public override void Open()
    {
        base.Open();
        Refresh();
    }

    public override void BackKey() => m_Leave.Click();

    /// <summary>A board that was left in the middle may belong to a level that is another one now.</summary>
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

    /// <summary>Says what came of something that stores levels.</summary>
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

    /// <summary>The editor chooses the next topic.</summary>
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

    /// <summary>What was chosen may belong to a level that is closed by now.</summary>
    void KeepChoice()
    {
        var docks = Level.ListDock.Concat(Level.ListDockTopic).ToList();
        if (m_Dock != null && !docks.Contains(m_Dock))
            m_Dock = docks.Find(dock => m_Editer.NameOf(dock) == m_DockName) ?? Level.ListDock.FirstOrDefault();
        m_DockName = m_Editer.NameOf(m_Dock);
        if (m_Topic == null || !Level.ListNameTopic.Contains(m_Topic)) (m_Topic, m_Exchanges) = (Level.ListNameTopic.FirstOrDefault(), false);
    }
}
