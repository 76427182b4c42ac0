using System.Collections;

namespace GuildRoom;

/// <summary>
/// Exit button of a house or guild hall. It asks for confirmation before the player leaves, and is removed together with the map.
/// </summary>
public abstract class MapExitButtonManager : Component
{
    protected abstract string confirmDialogTitleText { get; }
    protected abstract string confirmDialogMessageText { get; }

    /// <summary>Whether the player loses unpublished work by leaving.</summary>
    protected virtual bool isWorkLost => false;

    protected abstract void ExecExit();

    protected override void OnCreate() => UIManager.CreateExitButton(() => StartTask(Ask()));
    protected override void OnDestroy() => UIManager.DestroyExitButton();

    IEnumerator Ask()
    {
        if (SceneManager.invalidGamePlay)
            yield break;
        var showMainUI = UIManager.HideMainUI();
        SceneManager.invalidGamePlay = true;
        var answer = false;
        var question = YesNoDialog.Create(yes => answer = yes, confirmDialogTitleText, confirmDialogMessageText);
        yield return isWorkLost ? question.ForGood() : question;
        if (answer)
        {
            ExecExit();
            yield return new RealSeconds(GameConstants.TravelPatience);
        }
        showMainUI();
        SceneManager.invalidGamePlay = false;
    }
}
