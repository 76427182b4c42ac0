using System.Collections;

/// <summary>
/// Keeps the background of a question dark until its result is shown. Otherwise the background would flash up between the two.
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
        // A confirmed question usually leads to a request to the server, which begins a frame or two later.
        yield return null;
        yield return null;
        yield return new Until(() => !ConnectingDialogControl.inst.exist);
        yield return UIUtil.Hide(Object);
        Object.Destroy();
    }
}
