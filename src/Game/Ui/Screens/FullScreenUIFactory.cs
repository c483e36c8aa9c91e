/*
 * Holds at most one current instance of a screen class. CreateUI builds it from the template under
 * the given parent and DestroyUI removes it; either throws if called in the wrong state, so
 * callers check IsUICreated first.
 */
using System.Diagnostics.CodeAnalysis;

namespace Slipline.Game.Ui;

/// <summary>Creates the screen of one class.</summary>
public interface IFullScreenUIFactory
{
    Type UIType { get; }

    [MemberNotNullWhen(true, nameof(CreatedUI))]
    bool IsUICreated { get; }

    FullScreenUIBase? CreatedUI { get; }
    FullScreenUIBase CreateUI();
    void DestroyUI();
}

public sealed class FullScreenUIFactory(ISceneObjectInstantiator instantiator, ScreenTemplate template, Transform parent)
    : IFullScreenUIFactory
{
    public Type UIType => template.ScreenType;

    /// <summary>
    /// A screen for which IsGone is true counts as not created, so CreateUI can replace it even
    /// though the property still holds the old reference.
    /// </summary>
    [MemberNotNullWhen(true, nameof(CreatedUI))]
    public bool IsUICreated => !CreatedUI.IsGone();

    public FullScreenUIBase? CreatedUI { get; private set; }

    public FullScreenUIBase CreateUI()
    {
        if (IsUICreated)
            throw new InvalidOperationException($"UI of type {UIType.FullName} is already created");
        return CreatedUI = instantiator.InstantiateWithDependencies(template, parent).Require<FullScreenUIBase>();
    }

    public void DestroyUI()
    {
        if (!IsUICreated)
            throw new InvalidOperationException($"UI of type {UIType.FullName} is already destroyed");
        CreatedUI.SceneObject.Destroy();
        // Cleared at once, so a new screen can be created without waiting for the old object to
        // go.
        CreatedUI = null;
    }
}

/// <summary>The template of a screen. Gives the screen's class without creating one.</summary>
public abstract class ScreenTemplate(string name, Func<SceneObject> build) : Template(name, build)
{
    public abstract Type ScreenType { get; }
}

public sealed class ScreenTemplate<T>(string name, Func<T> build) : ScreenTemplate(name, () => build().SceneObject)
    where T : FullScreenUIBase
{
    /// <summary>
    /// The service registers the screen under this type, so it must be requested by exactly this
    /// class.
    /// </summary>
    public override Type ScreenType => typeof(T);
}
