/*
 * Creates pool elements from randomly chosen templates, either by independent draws or by going
 * through the templates without early repeats. The exclusive variant can hold elements made by
 * Prepare, which InstantiateElement uses up before it creates new ones. UI elements are created on
 * demand in both variants and then placed by UiPlacing, which RuntimePool also uses for elements
 * it hands out again.
 */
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

    /// <summary>
    /// Draws from RandomSource.Looks, so the choice takes no number from the Rules source that
    /// PlatformRandomService uses. At least one template is needed, as an empty array has no valid
    /// index.
    /// </summary>
    private Template<T> Pick() => _templates[RandomSource.Looks.Range(0, _templates.Length)];
}

/// <summary>Instantiates random templates, each of them once before any is repeated.</summary>
public sealed class ExclusiveRandomElementInstantiator<T>(ISceneObjectInstantiator instantiator, IEnumerable<Template<T>> templates)
    : IRuntimePoolElementInstantiator<T>
    where T : Component
{
    private readonly Template<T>[] _templates = [.. templates];
    private readonly ExclusiveRandom<Template<T>> _exclusiveRandomTemplates = new(templates);
    /// <summary>
    /// Keyed by template, because the template is drawn first and only then a waiting copy of it is
    /// looked for.
    /// </summary>
    private readonly Dictionary<Template<T>, Stack<T>> _prepared = [];

    /// <summary>
    /// Creates elements in advance, so that they cost a race no time. Which template comes next stays open, and no random number is drawn.
    /// </summary>
    /// <param name="ofEach">Elements of each template.</param>
    /// <param name="holder">The inactive elements wait below it.</param>
    public void Prepare(int ofEach, Transform holder)
    {
        foreach (var template in _templates)
        {
            // Reuses the stack if the template is listed twice or Prepare runs again. Two entries
            // of one template with ofEach 2 leave 4 elements in one stack.
            if (!_prepared.TryGetValue(template, out var waiting))
                _prepared[template] = waiting = new();
            for (var i = 0; i < ofEach; i++)
            {
                var element = instantiator.InstantiateWithDependencies(template, Vector3.Zero, Quaternion.Identity, holder);
                element.SceneObject.CollectInChildren(element.Host.Drawing.Upcoming);
                // The instantiator delivers active copies, so each is switched off until it is
                // handed out.
                element.SceneObject.SetActive(false);
                waiting.Push(element);
            }
        }
    }

    public T InstantiateElement(Vector3 position, Quaternion rotation, Transform? parent)
    {
        // The draw happens whether or not copies are waiting, so preparing does not change the
        // order of templates. Once a template's stack is empty, a new copy is made.
        var template = _exclusiveRandomTemplates.GetNext();
        if (!_prepared.TryGetValue(template, out var waiting) || !waiting.TryPop(out var element))
            return instantiator.InstantiateWithDependencies(template, position, rotation, parent);
        element.Transform.SetParent(parent);
        element.Transform.SetPositionAndRotation(position, rotation);
        // Switched on last, so that the element becomes active under its final parent and in its
        // final place, not at the holder.
        element.SceneObject.SetActive(true);
        return element;
    }

    /// <summary>
    /// Takes the next template from the same sequence as InstantiateElement, but leaves prepared
    /// copies untouched.
    /// </summary>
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

    /// <summary>
    /// The transform must be a RectTransform, otherwise the cast throws. Rotation and scale are
    /// reset, so nothing remains from the template or from an earlier use.
    /// </summary>
    public static void PlaceInUi(this Transform transform, Vector2 anchoredPosition)
    {
        ((RectTransform)transform).AnchoredPosition = anchoredPosition;
        transform.LocalRotation = Quaternion.Identity;
        transform.LocalScale = Vector3.One;
    }
}
