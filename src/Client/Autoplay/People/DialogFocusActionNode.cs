using System.Runtime.CompilerServices;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>
/// Points at several parts of the user interface, one after the other, as the player opens them. Ends when the first one is closed.
/// </summary>
public sealed class DialogFocusActionNode : IActionNode
{
    public enum FindDialogTarget { MainTowerTransport, AutoGuideButton, AutoHuntButton, DefaultMenuSelectUI, ShopShortcutButtons }

    static readonly Dictionary<FindDialogTarget, Func<IAutoGuideFocusable?>> Finders = [];

    public DialogInfo[] TargetDialogList = [];

    IAutoGuideFocusable[] found = [];
    int nextTargetIndex;

    public bool isFinish { get; private set; }
    public IActionNode? nextNode { get; set; }

    /// <summary>Registers a component at which auto-play can point. A graph waits until the component exists.</summary>
    public static void AddTarget<T>(FindDialogTarget target) where T : Component, IAutoGuideFocusable => Finders[target] = Scenes.FindComponent<T>;

    public void OnStart()
    {
        isFinish = TargetDialogList.Length == 0;
        found = new IAutoGuideFocusable[TargetDialogList.Length];
        nextTargetIndex = 0;
    }

    public void OnUpdate()
    {
        if (isFinish || Scenes.FindComponent<PagedMessageWindow>() is not null)
            return;
        if (nextTargetIndex < found.Length && Finders.GetValueOrDefault(TargetDialogList[nextTargetIndex].ComponentType)?.Invoke() is { } opened)
        {
            found[nextTargetIndex++] = opened;
            PointAtLast();
        }
        if (nextTargetIndex == 0 || (found[nextTargetIndex - 1] as Component).Exists())
            return;
        nextTargetIndex--;
        isFinish = nextTargetIndex == 0;
        if (!isFinish)
            PointAtLast();
    }

    void PointAtLast() => found[nextTargetIndex - 1].SetAutoGuideFocus(TargetDialogList[nextTargetIndex - 1].TargetParameter);

    [ModuleInitializer]
    internal static void Register()
    {
        ActionNodeType.Add("DialogFocus", () => new DialogFocusActionNode());
        AddTarget<AutoGuideButton>(FindDialogTarget.AutoGuideButton);
        AddTarget<AutoHuntButton>(FindDialogTarget.AutoHuntButton);
    }

    /// <summary>A component, and the part of it at which to point. In the graph's text they are separated by a comma.</summary>
    public readonly record struct DialogInfo(FindDialogTarget ComponentType, string TargetParameter)
    {
        public static DialogInfo Parse(string text) => text.Split(',') is [var target, var parameter, ..]
            ? new(Enum.Parse<FindDialogTarget>(target.Trim()), parameter.Trim())
            : throw new FormatException();
    }
}
