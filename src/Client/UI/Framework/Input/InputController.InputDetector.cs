public static partial class InputController
{
    /// <summary>Finds what the player presses now, for the screen on which actions get their keys.</summary>
    public sealed class InputDetector
    {
        /// <summary>
        /// A reading counts as a press only beyond 0.5 in either direction, and only if it moved by
        /// more than 0.05 since the previous poll. An axis held still at 0.8 is therefore reported
        /// once.
        /// </summary>
        const float PressedFrom = 0.5f, LeastChange = 0.05f;

        readonly InputAxisName[] padAxisNames = Enum.GetValues<InputAxisName>();
        readonly KeyCode[] keyCodes =
            [.. Enum.GetValues<KeyCode>().Where(key => key is > KeyCode.None and < KeyCode.JoystickButton0 and not KeyCode.Mouse0).Order()];
        float[] padData, padDataOld;

        public InputDetector()
        {
            (padData, padDataOld) = (new float[padAxisNames.Length], new float[padAxisNames.Length]);
            // Takes a first reading, so that an axis that rests at 1 shows no change at the first
            // poll and is not taken for a press.
            Update();
        }

        public InputSource? UpdateAndDetectInput()
        {
            Update();
            return Detect();
        }

        public void Update()
        {
            (padData, padDataOld) = (padDataOld, padData);
            foreach (var name in padAxisNames)
                padData[(int)name] = Input.GetAxis(axesMap[name].keyName);
        }

        public InputSource? Detect()
        {
            // Pad inputs go before keys, and the first match in enum order wins.
            foreach (var name in padAxisNames)
            {
                var (now, old) = (padData[(int)name], padDataOld[(int)name]);
                if (Math.Abs(now) > PressedFrom && Math.Abs(now - old) > LeastChange)
                    return axesMap[name].type == InputSourceType.Button ? new InputSource_Button(name) : new InputSource_Axis(name, now < old);
            }
            if (!Input.AnyKeyDown)
                return null;
            // Find returns KeyCode.None if only an unlisted key, such as Mouse0, went down.
            var pressed = Array.Find(keyCodes, Input.WentDown);
            return pressed == KeyCode.None ? null : new InputSource_Key(pressed);
        }
    }
}
