/// <summary>The text field that the windows of the game use.</summary>
public class FixedInputField : InputField;
