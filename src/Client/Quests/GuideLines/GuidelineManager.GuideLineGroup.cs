public sealed partial class GuidelineManager
{
    /// <summary>A chapter of the guide line and the player's progress in it.</summary>
    public sealed class GuideLineGroup(GuideLineGroupElement element)
    {
        readonly Queue<GuideLineElement> guideLineQueue = [];

        /// <summary>Whether the chapter was opened recently and the player has not looked at it yet.</summary>
        public bool isNew;

        public GuideLineGroupElement element { get; } = element;
        public int groupdId => element.id;

        /// <summary>Whether the chapter's steps have yet to be read from the table.</summary>
        public bool isNeedFlash { get; private set; } = true;

        public GuideLineElement? processingGuideLine { get; set; }

        /// <summary>Reads the steps of the chapter again, from the first one on.</summary>
        public void Flash()
        {
            processingGuideLine = null;
            isNeedFlash = false;
            guideLineQueue.Clear();
            GlobalResources.instance.guideLineData.GetElementToQueue(guideLineQueue, groupdId);
        }

        /// <summary>Removes and returns the next step. It only comes again after the next <see cref="Flash"/>.</summary>
        public GuideLineElement? GetNextElement() => guideLineQueue.TryDequeue(out var next) ? next : null;
    }
}
