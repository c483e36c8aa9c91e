using Slipline.Engine.Ui;

namespace Slipline.Game.Foundation;

/// <summary>Instantiates a random template each time.</summary>
public sealed class RandomElementInstantiator<T>(ISceneObjectInstantiator instantiator, IEnumerable<Template<T>> templates)
    : IRuntimePoolElementInstantiator<T>
    where T : Component
{
    private readonly Template<T>[] _templates = [.. templates];

    public T InstantiateElement(Vector3 position, Quaternion rotation, Transform? parent) =>
        instantiator.InstantiateWithDependencies(Pick(), position, rotation, parent);

    public T InstantiateUIElement(Vector2 anchoredPosition, RectTransform parent) =>
        instantiator.InstantiateInUi(Pick(), anchoredPosition, parent);

    private Template<T> Pick() => _templates[RandomSource.Looks.Range(0, _templates.Length)];
}

/// <summary>Instantiates random templates, each of them once before any is repeated.</summary>
public sealed class ExclusiveRandomElementInstantiator<T>(ISceneObjectInstantiator instantiator, IEnumerable<Template<T>> templates)
    : IRuntimePoolElementInstantiator<T>
    where T : Component
{
    private readonly ExclusiveRandom<Template<T>> _exclusiveRandomTemplates = new(templates);

    public T InstantiateElement(Vector3 position, Quaternion rotation, Transform? parent) =>
        instantiator.InstantiateWithDependencies(_exclusiveRandomTemplates.GetNext(), position, rotation, parent);

    public T InstantiateUIElement(Vector2 anchoredPosition, RectTransform parent) =>
        instantiator.InstantiateInUi(_exclusiveRandomTemplates.GetNext(), anchoredPosition, parent);
}

internal static class UiPlacing
{
    public static T InstantiateInUi<T>(
        this ISceneObjectInstantiator instantiator,
        Template<T> template,
        Vector2 anchoredPosition,
        RectTransform parent
    )
        where T : Component
    {
        var element = instantiator.InstantiateWithDependencies(template, parent);
        element.Transform.PlaceInUi(anchoredPosition);
        return element;
    }

    public static void PlaceInUi(this Transform transform, Vector2 anchoredPosition)
    {
        ((RectTransform)transform).AnchoredPosition = anchoredPosition;
        transform.LocalRotation = Quaternion.Identity;
        transform.LocalScale = Vector3.One;
    }
}
