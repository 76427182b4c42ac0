namespace GELM;

/// <summary>The page that lists what can be done with the own guild.</summary>
public sealed class GuildFunctionContentView : FrameContentViewAbstract
{
    [Bound] ScrollView funcBarArea = null!;
    [Bound] ProfileFunctionCell funcBarTemplate = null!;

    public void CreateBar(string funcName, string buttonName, Action onClick)
    {
        var bar = funcBarTemplate.AddCopy();
        (bar.desc.Value, bar.buttonText.Value) = (funcName, buttonName);
        bar.button.OnClick.Add(onClick);
    }

    public void ClearBar() => funcBarArea.Content!.Object.ClearCopies();
}
