/// <summary>The lesson about spending points.</summary>
public sealed class StatusUpTutorialTask : TutorialTaskAbstract
{
    public enum Step
    {
        None = BaseStep.None,
        SelectMenu = 1,
        SelectCategory,
        SelectStatusUpButton,
        SelectStatusButton,
        SelectApplyButton,
        ToClose = BaseStep.ToClose,
        EndTutorial = BaseStep.EndTutorial,
    }
}
