/// <summary>The standard text field for all windows of the game.</summary>
public class FixedInputField : InputField;
