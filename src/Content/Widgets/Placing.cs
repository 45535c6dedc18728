namespace Grimhold.Content;

/// <summary>
/// The placement methods of <see cref="Rect"/> for any element. Each returns the element, so they chain.
/// </summary>
public static class Placing
{
    extension<T>(T element) where T : Element
    {
        public T At(Vector2 anchor, float x = 0, float y = 0) => Placed(element, element.Rect.At(anchor, x, y));

        public T On(Vector2 anchor, float x = 0, float y = 0) => Placed(element, element.Rect.On(anchor, x, y));

        public T Sized(float width, float height) => Placed(element, element.Rect.Sized(width, height));

        public T Sized(float side) => element.Sized(side, side);

        public T Stretch(Padding margin = default) => Placed(element, element.Rect.Stretch(margin));

        public T Stretch(float left, float top, float right, float bottom) =>
            element.Stretch(new Padding(left, top, right, bottom));

        public T AlongTop(float height, float distance = 0, float sides = 0) =>
            Placed(element, element.Rect.AlongTop(height, distance, sides));

        public T AlongBottom(float height, float distance = 0, float sides = 0) =>
            Placed(element, element.Rect.AlongBottom(height, distance, sides));

        public T AlongLeft(float width, float distance = 0, float ends = 0) =>
            Placed(element, element.Rect.AlongLeft(width, distance, ends));

        public T AlongRight(float width, float distance = 0, float ends = 0) =>
            Placed(element, element.Rect.AlongRight(width, distance, ends));

        /// <summary>In a row or column it takes the space that the others leave.</summary>
        public T Growing(float shares = 1)
        {
            element.Object.GetOrAdd<LayoutItem>().Grow = shares;
            return element;
        }

        /// <summary>As high as its text or column needs, within these limits.</summary>
        public T Fitting(float least = 0, float most = 1200)
        {
            element.Object.Add(new FitSize
            {
                FitsWidth = false,
                Min = new(0, least),
                Max = new(float.PositiveInfinity, most),
            });
            return element;
        }

        /// <summary>Switched off until the game shows it.</summary>
        public T Hidden()
        {
            element.Object.SetActive(false);
            return element;
        }
    }

    private static T Placed<T>(T element, Rect _) => element;
}
