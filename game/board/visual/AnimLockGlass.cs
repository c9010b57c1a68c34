namespace Marrowick;

/// <summary>The ice over a topic dock, as it looks.</summary>
public class AnimLockGlass : Node
{
    public void Config(int currenLayer, int maxLayer) { }
    public void AddLayer(int number, int maxNumber) { }
    public void SetNumberLayerText(int number) { }
    public void DivNumberLayerText() { }
    public void RemoveLayer(Action? OnComplete) => OnComplete?.Invoke();
    public void AnimLock(Action? OnComplete) => OnComplete?.Invoke();
}
