using Avalonia.Controls;
using Avalonia.Controls.Templates;
using Kestrava.Engine;

namespace Kestrava.Desktop.Ui;

/// <summary>Shows a component that is bound as content or as an item with its view of the <see cref="ViewTable"/>.</summary>
public sealed class PartTemplate : IDataTemplate
{
    public bool Match(object? data) => data is Component component && ViewTable.HasView(component);

    public Control Build(object? data) => ViewTable.MakeView((Component)data!);
}
