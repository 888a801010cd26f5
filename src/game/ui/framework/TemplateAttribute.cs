namespace Quorel;

/// <summary>
/// Names a template that a controller works on, so that the content's check finds missing children. Windows need no such word:
/// their <see cref="WindowAttribute"/> says it.
/// </summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
public sealed class TemplateAttribute(string path) : Attribute
{
    public string Path => path;
}
