using Morvik.AutoGuide.ActionNode;

namespace Morvik.AutoGuide;

// The player takes over for a moment.
public partial class AutoGuidePlayerController
{
    /// <summary>Lets the player do something by hand, and begins anew after that; a negative time is the usual one.</summary>
    public virtual void PauseAndRestart(float duration)
    {
        // What a node changes by itself is no reason to begin anew.
        if (savedFirstNode is null || AutoGuideStatus.Current is not null)
            return;
        if (MainNode?.CurrentActionNode is LeaveFightActionNode)
        {
            StopNode(false);
            return;
        }
        GlobalParameter.Set(ParameterType.AutoOriginPosition, Owner.Transform.Position);
        if (MainNode?.CurrentActionNode is PauseActionNode pause)
        {
            pause.Duration = duration;
            pause.OnStart();
        }
        else
            StartNode(new PauseActionNode(duration) { nextNode = new CustomFunctionActionNode(GoOn) });
    }

    /// <summary>Goes on after a revival. Whoever hunted and was carried home walks back.</summary>
    public void GoOnAfterFall(int fieldNo)
    {
        if (CurrentAutoType != AutoType.Hunt || SceneManager.inst.currentField?.field_no == fieldNo)
        {
            Begin(CurrentAutoType);
            return;
        }
        // Nobody hunts in a town, but everybody may be led.
        CurrentAutoType = AutoType.GuideAndQuest;
        RefreshGlobalParameters();
        StartNode(AutoGuideNodePresets.CreateWayBack(fieldNo, new CustomFunctionActionNode(HuntAgain)));
        ShowState();
    }

    IActionNode? HuntAgain(ref IActionNode? lastNode)
    {
        Begin(AutoType.Hunt);
        return null;
    }

    IActionNode? GoOn(ref IActionNode? lastNode)
    {
        savedFirstNode = null;
        Begin(CurrentAutoType);
        return null;
    }
}
