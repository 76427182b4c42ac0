using Morvik.Util;

// Dialogues with NPCs, and the windows that they open.
public abstract partial class FieldJourney
{
    protected static PagedMessageWindow? Talk => Scenes.FindComponent<PagedMessageWindow>();
    protected static bool IsFree => UIManager.MainUIVisible && !SceneManager.invalidGamePlay && Scenes.FindComponent<FrameWindowController>() is null;

    protected void Choose<T>(string text) where T : Component
    {
        T? choice = null;
        Until(() => (choice = Scenes.FindComponents<T>().Find(part =>
            part.Object.ActiveInHierarchy && part.Object.GetAllBelow<Text>().Exists(label => label.Value == text))) is not null, $"'{text}'");
        if (choice!.Object.GetAbove<ScrollView>() is { } list && choice.Object.Parent == list.Content?.Object)
            GelmUtil.ScrollToChil(list, choice.Object, 1);
        // Waits until the window has faded in, because it takes no clicks before.
        Pass(0.5);
        Click(choice);
    }

    /// <summary>Raises the character to a level, and adjusts its status values to that level.</summary>
    protected void GrowTo(int level)
    {
        OnServer!.Character.Level = level;
        OnServer.ShowStatus();
        OnServer.Heal(OnServer.MaxHp);
        OnServer.ShowStatus();
        Until(() => Own.playerStatus.level == level, $"level {level}", seconds: 5);
    }

    /// <summary>
    /// Walks up to an NPC and faces the NPC. If the character's level is too low to meet this NPC, the level is raised before.
    /// </summary>
    protected NPCController Approach(string name)
    {
        NPCController npc = null!;
        var level = Server.Tables.npcData.FindAll(OnServer!.Field.No).Where(person => person.name == name).Select(person => person.showLevel).DefaultIfEmpty().Min();
        if (OnServer.Character.Level < level)
            GrowTo(level);
        Until(() => SceneManager.npcManager.Find(person => person.playerName == name && person.IsForceDisp) is { } there && (npc = there).avatarObject.Exists(), name);
        Until(() =>
        {
            // A new route in each frame could lead to and fro forever.
            Own.goal ??= npc.Transform.Position;
            return Vector3.Distance(npc.Transform.Position, Own.Transform.Position) < 2;
        }, $"a place before {name}");
        Own.goal = null;
        var way = npc.Transform.Position - Own.Transform.Position;
        Own.playerCamera.Reposition(Angles.ToRotation(new(20, float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)), 0)));
        Until(() => !Own.isAnyAction, "a free moment");
        return npc;
    }

    protected void Tap(FieldPlayerController person)
    {
        Step();
        var point = Camera.Main!.WorldToScreen(person.GetCenter());
        Input.MoveMouse(new(point.X, point.Y));
        Press(KeyCode.Mouse0, 0.03);
    }

    /// <summary>Skips through a dialogue until the player can walk again.</summary>
    protected void ReadOn() => ReadOn(() => IsFree);

    protected void ReadOn(Func<bool> isOver)
    {
        Until(() => Talk is not null, "a talk");
        Until(() =>
        {
            Talk?.OnBackGroundButton();
            return isOver();
        }, "the end of a talk");
    }

    /// <summary>Goes to an NPC and talks until the NPC's menu or window opens.</summary>
    protected void Visit(string name, bool hasMenu = true)
    {
        Until(() => IsFree, "a free moment");
        var person = Approach(name);
        // Waits, because clicks directly after a window has closed are treated as clicks on that window.
        Settle();
        Tap(person);
        ReadOn(() => hasMenu ? Scenes.FindComponent<MenuWindowBase>() is not null : Scenes.FindComponent<FrameWindowController>() is not null);
    }

    protected T Window<T>() where T : Component
    {
        Until(() => Scenes.FindComponent<T>() is not null, typeof(T).Name, seconds: 5);
        Settle();
        return Scenes.FindComponent<T>()!;
    }

    /// <summary>Closes the topmost window.</summary>
    protected void Leave()
    {
        Settle();
        Press(KeyCode.Escape, 0.1);
        Settle();
    }
}
