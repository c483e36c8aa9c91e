namespace Slipline.Game.Foundation;

/// <summary>Configures an object within the expression that creates it.</summary>
public static class FunctionalExtensions
{
    public static T With<T>(this T self, Action<T> set)
    {
        set(self);
        return self;
    }

    public static T With<T>(this T self, Action<T>? apply, Func<bool> when) => self.With(apply, when());

    public static T With<T>(this T self, Action<T>? apply, bool when)
    {
        if (when)
            apply?.Invoke(self);
        return self;
    }
}
