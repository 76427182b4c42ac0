using System.Collections;

/// <summary>Keeps dark what lies behind a question until its result is there. Otherwise it would flash up between the two.</summary>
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
        // After a question to the player usually one to the server follows.
        yield return null;
        yield return null;
        yield return new Until(() => !ConnectingDialogControl.inst.exist);
        yield return UIUtil.Hide(Object);
        Object.Destroy();
    }
}
