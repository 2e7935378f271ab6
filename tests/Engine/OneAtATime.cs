// There is one scene and one clock in a process.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
