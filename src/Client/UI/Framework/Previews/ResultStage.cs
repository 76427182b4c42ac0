using System.Collections;

namespace GELM.Preview;

/// <summary>Shows the player's own character after a battle. It cheers after a victory, and applauds the winners after a defeat.</summary>
public sealed class ResultStage : Component
{
    const int Cheer = 3, Clap = 4;
    const double Pause = 5;

    [Bound] AvatarViewer _viewer = null!;

    TaskHandle? gestures;

    public void Show(bool hasWon)
    {
        if (_viewer.BaseAvatar is not null)
            _viewer.PreviewStart();
        RestartTask(ref gestures, Repeat(hasWon ? Cheer : Clap));
    }

    IEnumerator Repeat(int gesture)
    {
        while (true)
        {
            _viewer.Gesture(gesture);
            yield return new Seconds(Pause);
        }
    }
}
