public class ButtonTextPair : Component
{
    [field: Bound] public Button button { get; } = null!;
    [field: Bound] public Text text { get; } = null!;
}
