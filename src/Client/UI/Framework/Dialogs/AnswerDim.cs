using System.Collections;

/// <summary>
/// Keeps the background dark after a question has been answered, until the result is shown. Otherwise the background would become bright
/// for a moment.
/// </summary>
public sealed class AnswerDim : Component
{
    public static void Follow(SceneObject question)
    {
        var dim = UIUtil.CreateUI<AnswerDim>("GELM/Dialog/AnswerDim", question.Parent);
        dim.Object.SiblingIndex = question.SiblingIndex;
        dim.StartTask(dim.Stay(question));
    }

    IEnumerator Stay(SceneObject question)
    {
        AlphaTween.Begin(Object, 0, 1, UIUtil.DefaultFadeSec);
        yield return Until.Gone(question);
        // Waits two frames, because a confirmed question usually leads to a request to the server, which begins a frame or two later.
        yield return null;
        yield return null;
        yield return new Until(() => !ConnectingDialogControl.inst.exist);
        yield return UIUtil.Hide(Object);
        Object.Destroy();
    }
}
